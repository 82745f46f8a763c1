import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  texte: string;
  icone?: string;
  action?: { libelle: string; onPress: () => void; enCours?: boolean } | undefined;
  /** Keeps its own distance from the edges of the page and from the rows. */
  inset?: boolean;
}

/** Says above or under a list why it isn't all there. */
export function BandeauFilV2({ texte, icone = 'cloud-offline', action, inset = false }: Props) {
  const { sombre, tuile, carte, texteSecondaire } = useRefonteV2();
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[styles.row, inset && styles.inset, { backgroundColor: sombre ? tuile : carte }]}
      testID="fil-bandeau"
    >
      <Icon color={texteSecondaire} name={icone} size={16} />
      <TexteV2 couleur={texteSecondaire} style={styles.text} typo="metaFort">
        {texte}
      </TexteV2>
      {action ? (
        <BoutonV2 chargement={action.enCours} libelle={action.libelle} onPress={action.onPress} taille="petit" />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: 52,
    paddingVertical: ESPACES_V2.m,
    paddingLeft: ESPACES_V2.l,
    paddingRight: ESPACES_V2.m,
    borderRadius: RAYONS_V2.carteListe,
  },
  inset: { marginHorizontal: MESURES_V2.marge, marginVertical: ESPACES_V2.m },
  text: { flex: 1 },
});
