import { claimKind } from '#/features/progression/missions/claimKind';
import { DAY } from '../../../sandbox/base/clock.ts';
import type { World } from '../../../sandbox/base/world.ts';
import type { MissionPlan } from '../../../sandbox/progression/plans.ts';
import { progressOf } from '../../../sandbox/progression/progress.ts';
import { stressKind } from './stressKind.ts';

const PLAN: MissionPlan = {
  key: 'stress',
  period: 'season',
  deed: 'visit',
  target: 1,
  reward: 10,
  headStart: 0,
  title: ['Une de plus', 'One more'],
};

/** The member who was paid for it, once for each time. */
const paidFor = (world: World, missionId: string | undefined) =>
  world.members.flatMap(({ id }) =>
    progressOf(world, id)
      .gains.filter((gain) => gain.missionId === missionId)
      .map(() => id),
  );

export const missionClaims = stressKind({
  money: claimKind,
  weight: 2,
  route: 'POST /missions',
  pressesAgain: true,
  draw: ({ world, random, me }) => {
    const missionIds = Array.from({ length: random.between(1, 3) }, () => random.id());
    const endsAt = world.clock.now() + 365 * DAY;
    progressOf(world, me).missions.push(
      ...missionIds.map((id) => ({ id, plan: PLAN, count: 1, claimed: false, endsAt })),
    );
    return { missionIds, rewards: missionIds.map(() => PLAN.reward), multiplicateur: 1 };
  },
  doneFor: (world, { missionIds }) => paidFor(world, missionIds[0]),
  *faultsOf(world, { missionIds }) {
    for (const times of missionIds.map((id) => paidFor(world, id).length)) {
      if (times !== 1) yield `had a mission paid ${times} times`;
    }
  },
});
