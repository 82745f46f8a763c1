import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { notify } from '../notifications/notify.ts';
import { recordDeed } from '../progression/deeds.ts';
import { POINTS_FOR_BEING_RIGHT, predictionsIn } from './freePredictions.ts';
import { scoreOf } from './standing.ts';
import { progressAt } from './tiers.ts';

/** The member's tier, or the one that they held with some points less. */
export const levelOf = (world: World, member: Member, without = 0) =>
  progressAt(scoreOf(world, member, 'all_time').score - without).currentTier?.level ?? 1;

export function tellPromotion(world: World, member: Member, levelBefore: number) {
  if (levelOf(world, member) <= levelBefore) return;
  const { score } = scoreOf(world, member, 'all_time');
  const [fr = '', en = ''] = [false, true].map((english) => progressAt(score, english).currentTier?.name);
  notify(world, member.id, {
    type: 'PREDICTION_TIER_PROMOTED',
    title: { fr: 'Nouveau palier de devin', en: 'New predictor tier' },
    message: { fr, en },
  });
}

/** Tells those who were right when an event has its result; answers how to stop. */
export const tellResults = (world: World) =>
  world.market.listen(({ kind, event }) => {
    if (kind !== 'resolved') return;
    const right = predictionsIn(world).filter(({ eventId, issue }) => eventId === event.id && issue === event.winner);
    for (const member of world.members.filter(({ id }) => right.some(({ memberId }) => memberId === id))) {
      recordDeed(world, member.id, 'correctPrediction');
      notify(world, member.id, {
        type: 'PREDICTION_CORRECT_NUDGE',
        title: {
          fr: `Pronostic juste : +${POINTS_FOR_BEING_RIGHT} points`,
          en: `You predicted it: +${POINTS_FOR_BEING_RIGHT} points`,
        },
        message: event.title,
        data: { eventId: event.id },
      });
      tellPromotion(world, member, levelOf(world, member, POINTS_FOR_BEING_RIGHT));
    }
  });
