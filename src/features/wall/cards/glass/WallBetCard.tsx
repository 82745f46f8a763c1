import { memo } from 'react';
import { useHabillageDuKlash } from '#/features/wall/cards/useHabillageDuKlash';
import { CarteKlashVerre, type CarteKlashVerreProps } from './CarteKlashVerre';

export const WallBetCard = CarteKlashVerre;

/** The glass card in its poster's skin. */
export const WallBetCardHabillee = memo(function WallBetCardHabillee(props: CarteKlashVerreProps) {
  return <WallBetCard {...props} habillage={useHabillageDuKlash(props.bet, props.habillage)} />;
});
