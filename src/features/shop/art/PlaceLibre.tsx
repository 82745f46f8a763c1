import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useAllerRetourNatif, VueAuPiloteNatif } from '#/design/motion/clocks';
import { OBSIDIENNE } from '#/design/tokens/colors';
import { COMPOSANTS_V2, MOUVEMENT_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

const INCONNU = '?';

/** The seat across from the poster of a klash, while nobody has taken it. */
export function PlaceLibre() {
  const { t } = useTranslation();
  const battement = useAllerRetourNatif(MOUVEMENT_V2.placeLibre.periode);
  return (
    <View
      accessibilityLabel={t('refonteV2.klash.placeLibre')}
      accessibilityRole="image"
      accessible
      style={[styles.anneau, styles.place]}
    >
      <VueAuPiloteNatif style={[styles.anneau, styles.battant, { opacity: battement ?? 0 }]} />
      <TexteV2 couleur={OBSIDIENNE.placeLibreTexte} scalable={false} typo="corpsSerreGras">
        {INCONNU}
      </TexteV2>
    </View>
  );
}

const { avatar } = COMPOSANTS_V2.carteKlash;
const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', borderColor: OBSIDIENNE.anneauLibre },
  battant: { position: 'absolute', borderColor: OBSIDIENNE.anneauLibreFort },
  anneau: { width: avatar, height: avatar, borderRadius: RAYONS_V2.rond, borderWidth: 1.5 },
});
