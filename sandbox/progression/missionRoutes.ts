import { type Context, Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { type Period, periodAround } from './calendar.ts';
import { dailyRewardStatus } from './dailyReward.ts';
import { credit, unlockWhatIsDue } from './experience.ts';
import { MISSION_ACTIONS } from './plans.ts';
import { type Mission, missionsOf, type Progress, progressOf } from './progress.ts';
import { sayFor } from './records.ts';

const isDone = ({ count, plan }: Mission) => count >= plan.target;

export function missionRoutes(world: World) {
  const routes = new Hono();
  const mine = (c: Context) => progressOf(world, signedIn(world, c).id);

  /** Answers the experience before the multiplier. What was claimed before gives nothing, under whatever key. */
  function claim(progress: Progress, missions: Mission[]) {
    const due = missions.filter((mission) => isDone(mission) && !mission.claimed);
    for (const mission of due) {
      mission.claimed = true;
      credit(world, progress, 'MISSION_COMPLETED', mission.plan.reward, mission.id);
    }
    unlockWhatIsDue(world, progress);
    return due.reduce((sum, { plan }) => sum + plan.reward, 0);
  }

  routes.get('/missions', (c) => {
    const say = sayFor(world, c);
    const missions = missionsOf(world, mine(c));
    const listOf = (period: Period) =>
      missions
        .filter(({ plan }) => plan.period === period)
        .map((mission, sortOrder) => {
          const { title, description, deed, reward, target } = mission.plan;
          return {
            id: mission.id,
            title: say(title),
            description: description && say(description),
            action: MISSION_ACTIONS[deed],
            reward,
            targetCount: target,
            sortOrder,
            progress: { currentCount: mission.count, completed: isDone(mission), claimed: mission.claimed },
          };
        });
    const endOf = (period: Period) => new Date(periodAround(period, world.clock.now()).end).toISOString();
    return c.json({
      daily: listOf('daily'),
      weekly: listOf('weekly'),
      season: listOf('season'),
      renewals: { daily: endOf('daily'), weekly: endOf('weekly'), season: endOf('season') },
    });
  });

  routes.post('/missions/claim-all', async (c) => {
    const progress = mine(c);
    const { missionIds } = await bodyOf(c);
    const asked = missionsOf(world, progress).filter(({ id }) => !Array.isArray(missionIds) || missionIds.includes(id));
    return c.json({ totalXpAwarded: claim(progress, asked) });
  });

  routes.post('/missions/:id/claim', (c) => {
    const progress = mine(c);
    const mission = missionsOf(world, progress).find(({ id }) => id === c.req.param('id'));
    if (!mission) throw notFound();
    if (!isDone(mission)) throw new Refusal(409, "Cette mission n'est pas terminée.");
    return c.json({ xpAwarded: claim(progress, [mission]) });
  });

  routes.get('/daily-rewards/status', (c) => c.json(dailyRewardStatus(world, signedIn(world, c).id)));

  return routes;
}
