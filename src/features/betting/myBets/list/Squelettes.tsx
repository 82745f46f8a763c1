import { StyleSheet } from 'react-native';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

const PLACES = [0, 1, 2];

/** The shape of cards that are on their way. */
export const CartesSquelettes = ({ nombre }: { nombre: number }) =>
  PLACES.slice(0, nombre).map((place) => <SqueletteV2 hauteur={150} key={place} rayon={14} style={styles.carte} />);

/** The page while the bets are loaded for the first time. */
export function PageSquelette() {
  return (
    <EnChargement testID="mes-paris-chargement">
      <SqueletteV2 hauteur={190} rayon={8} style={styles.synthese} />
      <SqueletteV2 hauteur={HAUTEURS_V2.segment + 6} rayon={RAYONS_V2.groupe} style={styles.segments} />
      <CartesSquelettes nombre={3} />
    </EnChargement>
  );
}

const cotes = { width: 'auto', marginHorizontal: MESURES_V2.marge } as const;

const styles = StyleSheet.create({
  synthese: { ...cotes, marginTop: ESPACES_V2.xs },
  segments: { ...cotes, marginTop: ESPACES_V2.lx, marginBottom: ESPACES_V2.l },
  carte: { ...cotes, marginBottom: 10 },
});
