import { StyleSheet, View } from 'react-native';
import { HAUTEUR_GRAPHE_MARCHE } from '#/features/event-detail/graph/geometry';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';

/** Holds the place of the graph. */
export function ReserveDuGraphe() {
  return (
    <View style={styles.reserve} testID="event-detail-graphe-reserve">
      <SqueletteV2 hauteur={14} largeur={112} />
      <SqueletteV2 hauteur={14} largeur={80} />
    </View>
  );
}

const styles = StyleSheet.create({
  reserve: { height: HAUTEUR_GRAPHE_MARCHE, flexDirection: 'row', justifyContent: 'space-between', paddingTop: 6 },
});
