import { memo } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

interface FilVideProps {
  titre: string;
  aide: string;
  couleurAide: string;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** A thread in which nobody has spoken. */
export const FilVide = memo(function FilVide({ titre, aide, couleurAide, style, onLayout }: FilVideProps) {
  return (
    <View onLayout={onLayout} style={[styles.vide, style]}>
      <TexteV2 align="center" typo="corpsSerreFort">
        {titre}
      </TexteV2>
      <TexteV2 align="center" couleur={couleurAide} typo="meta">
        {aide}
      </TexteV2>
    </View>
  );
});

const styles = StyleSheet.create({
  vide: {
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    paddingHorizontal: COMPOSANTS_V2.etat.cotes,
    paddingVertical: ESPACES_V2.xl,
  },
});
