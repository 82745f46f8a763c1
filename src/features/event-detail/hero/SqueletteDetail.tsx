import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ponctuationFrancaise } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { SOMBRE_V2, SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BoutonRond } from './BoutonRond';
import { HEROS_V2 } from './herosV2';

const PILULE = RAYONS_V2.rond;
const { bulle, bloc } = RAYONS_V2;

/** Width (null for the whole), height, corners, space above. */
const FORMES = [
  [140, 12, PILULE, ESPACES_V2.m],
  [null, HAUTEURS_V2.bulleGrande, bulle, ESPACES_V2.m],
  [null, HAUTEURS_V2.bulleGrande, bulle, COMPOSANTS_V2.bulles.ecart],
  [120, 16, PILULE, MESURES_V2.sectionsDenses],
  [null, 120, bloc, ESPACES_V2.ml],
  [160, 16, PILULE, MESURES_V2.sectionsDenses],
  [null, 200, bloc, ESPACES_V2.ml],
] as const;

function FormesDuMarche() {
  return (
    <View aria-hidden style={styles.formes}>
      {FORMES.map(([largeur, hauteur, rayon, haut], rang) => (
        <SqueletteV2
          hauteur={hauteur}
          // biome-ignore lint/suspicious/noArrayIndexKey: a fixed drawing.
          key={rang}
          largeur={largeur ?? '100%'}
          rayon={rayon}
          style={{ marginTop: haut }}
        />
      ))}
    </View>
  );
}

interface SqueletteDetailProps {
  titre?: string | null;
  imageUrl?: string | null;
  onRetour: () => void;
}

/** The page before the event has arrived, with what is known of it. */
export function SqueletteDetail({ titre, imageUrl, onRetour }: SqueletteDetailProps) {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const { page } = useRefonteV2();
  return (
    <View style={[styles.page, { backgroundColor: page }]} testID="event-detail-squelette">
      <View style={[styles.bande, { height: HEROS_V2.plein + top }]}>
        {imageUrl ? (
          <OptimizedImage blurhash={SANS_FLOU} height="100%" style={styles.photo} uri={imageUrl} width="100%" />
        ) : null}
        {titre ? (
          <TexteV2 aria-hidden couleur={SUR_IMAGE_V2.texte} numberOfLines={3} style={styles.titre} typo="titreSection">
            {ponctuationFrancaise(titre)}
          </TexteV2>
        ) : null}
        <View style={[styles.retour, { top: top + ESPACES_V2.m }]}>
          <BoutonRond icone="chevron-back" libelle={t('refonte.detail.retour')} onPress={onRetour} taille={20} />
        </View>
      </View>
      <FormesDuMarche />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bande: { justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: SOMBRE_V2.carte },
  photo: { position: 'absolute', top: 0, left: 0 },
  titre: { marginHorizontal: MESURES_V2.marge, marginBottom: ESPACES_V2.l },
  retour: { position: 'absolute', left: ESPACES_V2.m },
  formes: { marginTop: ESPACES_V2.xl, marginHorizontal: MESURES_V2.marge },
});
