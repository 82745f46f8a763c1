import { StyleSheet, View } from 'react-native';
import { CLAIR_V2, OBSIDIENNE, SOMBRE_V2, SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

export interface PastilleDePhoto {
  /** Tells the pills of one photo apart. */
  libelle: string;
  claire?: boolean;
  urgente?: boolean;
  icone?: string;
  /** For the screen reader; without it the pill is read with what it stands on. */
  lecteur?: string;
}

const LOOKS = {
  simple: { encre: OBSIDIENNE.texte, fond: SUR_IMAGE_V2.boutonRondDense, typo: 'metaFort' },
  claire: { encre: OBSIDIENNE.surTexte, fond: OBSIDIENNE.texte, typo: 'metaGras' },
  urgente: { encre: CLAIR_V2.texte, fond: SOMBRE_V2.urgence, typo: 'metaGras' },
} as const;

/** A pill on a photo. Its colours are those of the photo's dark veil in both themes. */
export function PastillePhoto({ pastille }: { pastille: PastilleDePhoto }) {
  const { libelle, claire, urgente, icone = urgente ? 'time-outline' : undefined, lecteur } = pastille;
  const { encre, fond, typo } = LOOKS[urgente ? 'urgente' : claire ? 'claire' : 'simple'];
  return (
    <View
      accessibilityLabel={lecteur}
      accessible={Boolean(lecteur)}
      style={[styles.pastille, { backgroundColor: fond }]}
      testID={urgente ? 'pastille-photo-urgente' : undefined}
    >
      {icone ? <Icon color={encre} name={icone} size={13} /> : null}
      <TexteV2 couleur={encre} numberOfLines={1} typo={typo}>
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  pastille: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    minHeight: HAUTEURS_V2.pastille,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.pastille,
    borderCurve: 'continuous',
  },
});
