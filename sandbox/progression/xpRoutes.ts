import { type Context, Hono } from 'hono';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { memberCard } from '../members/memberRecords.ts';
import { unlockWhatIsDue } from './experience.ts';
import { progressOf, winStreakOf } from './progress.ts';
import { sayFor } from './records.ts';
import {
  ACTIONS,
  DAILY_REWARDS,
  LEVEL_REWARDS,
  levelAt,
  multiplierAt,
  REFERRAL_REWARDS,
  requiredAt,
  startOf,
} from './scale.ts';

function pageOf<Row>(c: Context, rows: Row[]) {
  const offset = Number(c.req.query('offset')) || 0;
  return rows.slice(offset, offset + (Number(c.req.query('limit')) || rows.length));
}

export function xpRoutes(world: World) {
  const routes = new Hono();
  const mine = (c: Context) => progressOf(world, signedIn(world, c).id);
  const ranking = () =>
    world.members
      .filter(({ blocked }) => !blocked)
      .map(({ id }) => progressOf(world, id))
      .filter(({ total }) => total > 0)
      .sort((one, other) => other.total - one.total);

  routes.get('/xp/me', (c) => {
    const progress = mine(c);
    const level = levelAt(progress.total);
    const [current, required] = [progress.total - startOf(level), requiredAt(level)];
    const run = winStreakOf(world, progress.member.id);
    return c.json({
      level,
      totalXP: progress.total,
      rank: ranking().indexOf(progress) + 1,
      progress: { current, required, percentage: Math.min(100, Math.floor((100 * current) / required)) },
      currentWin: run.current,
      bestWin: run.best,
    });
  });

  routes.get('/xp/history', (c) => {
    const rows = pageOf(c, mine(c).gains.toReversed()).map(({ id, reason, amount, at }) => ({
      id,
      reason,
      amount,
      createdAt: new Date(at).toISOString(),
    }));
    return c.json(world.oneForm<object>(rows, { history: rows }));
  });

  routes.get('/xp/scale', (c) => {
    const multiplier = multiplierAt(mine(c).total);
    const credited = (xp: number) => Math.round(xp * multiplier);
    return c.json({
      actions: [
        ...Object.entries(ACTIONS).map(([reason, action]) => ({ reason, ...action, xp: credited(action.xp) })),
        ...['MISSION_COMPLETED', 'ACHIEVEMENT_UNLOCKED'].map((reason) => ({ reason, xp: null })),
      ],
      dailyLogin: { rewardsForYou: DAILY_REWARDS.map(credited) },
      referral: REFERRAL_REWARDS,
      multiplier,
    });
  });

  routes.get('/xp/rewards', (c) => {
    const reached = levelAt(mine(c).total);
    const say = sayFor(world, c);
    return c.json(
      LEVEL_REWARDS.map(({ level, name, opensVip = false }) => ({
        id: `reward-${level}`,
        level,
        name: say(name),
        claimed: level <= reached,
        rewards: { unlocksVIPEvents: opensVip, badgeId: `badge-${level}` },
      })),
    );
  });

  routes.get('/xp/leaderboard', (c) => {
    signedIn(world, c);
    const rows = ranking().map(({ member, total }, index) => {
      const { id, ...card } = memberCard(world, member);
      return { ...card, userId: id, level: levelAt(total), totalXP: total, rank: index + 1 };
    });
    return c.json(pageOf(c, rows));
  });

  routes.get('/profile/me/achievements/check', (c) => c.json({ unlocked: unlockWhatIsDue(world, mine(c)) }));

  return routes;
}
