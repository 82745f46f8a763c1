import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { PHOTO_ZARNEL } from './CarteZarnel';

/** The event's card before its event. */
export function ChargementZarnel() {
  const { carte } = useRefonteV2();
  return (
    <EnChargement style={[styles.carte, { backgroundColor: carte }]} testID="zarnel-reveal-loading">
      <SqueletteV2 hauteur={PHOTO_ZARNEL.hauteur} rayon={PHOTO_ZARNEL.rayon} />
      <SqueletteV2 hauteur={16} largeur="40%" rayon={RAYONS_V2.pastille} />
      <SqueletteV2 hauteur={20} largeur="90%" rayon={RAYONS_V2.pastille} />
      <SqueletteV2 hauteur={36} rayon={RAYONS_V2.bulle} />
    </EnChargement>
  );
}

const styles = StyleSheet.create({
  carte: {
    gap: ESPACES_V2.ml,
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
});
