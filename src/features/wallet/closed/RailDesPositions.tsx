import { FlatList, StyleSheet } from 'react-native';
import { sum } from '#/core/sum';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { followMouse } from '#/ui/controls/followMouse';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { type ArgentEnJeu, POSITIONS_MONTREES, type PositionEnJeu } from './moneyInPlay';
import { CarteAutres, CarteDuRail, RAIL_CARD } from './railCards';

interface RailDesPositionsProps {
  argent: ArgentEnJeu;
  masque: boolean;
  onPosition: (betId: string) => void;
  onMesParis: () => void;
}

type RailItem = PositionEnJeu | { cle: 'autres'; nombre: number; montant: number };

export function railItems(positions: readonly PositionEnJeu[]): RailItem[] {
  const shown = positions.slice(0, POSITIONS_MONTREES);
  const others = positions.slice(POSITIONS_MONTREES).map(({ montant }) => montant);
  return others.length > 0 ? [...shown, { cle: 'autres', nombre: others.length, montant: sum(others) }] : shown;
}

const keyOf = ({ cle }: RailItem) => cle;

export function RailDesPositions({ argent, masque, onPosition, onMesParis }: RailDesPositionsProps) {
  if (argent.positions.length === 0) return null;
  return (
    <FlatList
      contentContainerStyle={styles.rail}
      data={railItems(argent.positions)}
      horizontal
      initialNumToRender={3}
      keyExtractor={keyOf}
      maxToRenderPerBatch={4}
      ref={followMouse}
      removeClippedSubviews
      renderItem={({ item }) =>
        'pari' in item ? (
          <CarteDuRail masque={masque} onPosition={onPosition} position={item} />
        ) : (
          <CarteAutres masque={masque} montant={item.montant} nombre={item.nombre} onMesParis={onMesParis} />
        )
      }
      showsHorizontalScrollIndicator={false}
      testID="portefeuille-ou-est-ton-argent"
    />
  );
}

export const SqueletteRail = () => (
  <EnChargement style={[styles.rail, styles.skeleton]} testID="portefeuille-rail-squelette">
    <SqueletteV2 hauteur={190} largeur={RAIL_CARD.width} rayon={RAIL_CARD.radius} />
    <SqueletteV2 hauteur={190} largeur={RAIL_CARD.width} rayon={RAIL_CARD.radius} />
  </EnChargement>
);

const styles = StyleSheet.create({
  rail: { gap: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge },
  skeleton: { flexDirection: 'row', overflow: 'hidden' },
});
