import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

interface TitreProps {
  titre: string;
  /** A text, or a line of its own making. */
  sousTitre?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function TitreCouloir({ titre, sousTitre, style }: TitreProps) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={[styles.bloc, style]}>
      <TexteV2 accessibilityRole="header" typo="titreEntree">
        {titre}
      </TexteV2>
      {typeof sousTitre === 'string' ? <TexteV2 couleur={texteTertiaire}>{sousTitre}</TexteV2> : sousTitre}
    </View>
  );
}

const styles = StyleSheet.create({ bloc: { gap: ESPACES_V2.m } });
