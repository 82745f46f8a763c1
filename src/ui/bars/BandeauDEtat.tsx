import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface BandeauDEtatProps {
  icone: string;
  texte: string;
  testID?: string;
}

export function BandeauDEtat({ icone, texte, testID }: BandeauDEtatProps) {
  const { carte, texteSecondaire } = useRefonteV2();
  return (
    <View accessibilityLabel={texte} accessible style={[styles.bandeau, { backgroundColor: carte }]} testID={testID}>
      <Icon color={texteSecondaire} name={icone} size={16} style={styles.icone} />
      <TexteV2 style={styles.texte} typo="corpsSerre">
        {texte}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  bandeau: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: ESPACES_V2.m,
    marginHorizontal: MESURES_V2.marge,
    marginTop: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.ml,
    paddingHorizontal: ESPACES_V2.l,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
  },
  // On the middle of the first line.
  icone: { marginTop: 1.5 },
  texte: { flex: 1 },
});
