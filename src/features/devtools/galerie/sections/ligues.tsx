/*
 * Renders two event rows that ignore presses, one with group stats counting 4 bets and one with no
 * stats, to cover the optional field both ways.
 */
import { rien } from '#/features/devtools/catalogue/exemples';
import { ExploreEventRow } from '#/features/leagues/page/events/ExploreEventRow';

const Exemples = () => (
  <>
    <ExploreEventRow
      event={{ id: 'finale', title: 'La France gagne la finale ?', groupStats: { totalBets: 4 } }}
      onPress={rien}
    />
    <ExploreEventRow event={{ id: 'fusee', title: 'La fusée décolle ce soir ?' }} onPress={rien} />
  </>
);

export const ligues = { titre: 'Ligues', recette: 'ExploreEventRow', Exemples };
