import { Hono } from 'hono';
import { DAY } from '../base/clock.ts';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { withdrawStakes } from './openStakes.ts';
import { COOLING_OFF, endOf, LIMIT_FIELDS, type LimitField, lossOfToday, restraintsOf } from './restraints.ts';

const LARGEST_LIMIT = 2 ** 31 - 1;

function monthsAfter(start: number, months: number) {
  const end = new Date(start);
  end.setUTCMonth(end.getUTCMonth() + months);
  // The month was too short for that day.
  return end.getUTCDate() === new Date(start).getUTCDate() ? end.getTime() : end.setUTCDate(0);
}

type End = (start: number) => number;

const PAUSES = new Map<string, End>([
  ['HOURS_24', (start) => start + DAY],
  ['DAYS_7', (start) => start + 7 * DAY],
  ['DAYS_30', (start) => start + 30 * DAY],
]);
const EXCLUSIONS = new Map<string, End>([
  ['MONTHS_6', (start) => monthsAfter(start, 6)],
  ['YEAR_1', (start) => monthsAfter(start, 12)],
  ['PERMANENT', () => Number.POSITIVE_INFINITY],
]);

function limitFrom(value: unknown) {
  if (value === null) return null;
  if (typeof value === 'number' && Number.isInteger(value) && value > 0 && value <= LARGEST_LIMIT) return value;
  throw new Refusal(400, 'La demande est illisible.');
}

export function restraintRoutes(world: World) {
  const routes = new Hono();

  function limitsRecord(memberId: string) {
    const { limits, pending } = restraintsOf(world, memberId);
    return {
      ...Object.fromEntries(LIMIT_FIELDS.map((field) => [field, limits[field] ?? null])),
      dailyLossUsed: lossOfToday(world, memberId),
      pending: pending.map((change) => ({ ...change, effectiveAt: new Date(change.effectiveAt).toISOString() })),
    };
  }

  function exclusionRecord(memberId: string) {
    const { exclusion } = restraintsOf(world, memberId);
    return {
      isExcluded: Boolean(exclusion),
      kind: exclusion?.kind ?? null,
      excludedUntil: exclusion ? endOf(exclusion) : null,
    };
  }

  /** A tighter limit holds at once, a looser one waits; either takes the place of what waited before. */
  function setLimit(memberId: string, field: LimitField, value: number | null) {
    const own = restraintsOf(world, memberId);
    const loosens = (value ?? Number.POSITIVE_INFINITY) > (own.limits[field] ?? Number.POSITIVE_INFINITY);
    if (loosens && own.exclusion) throw new Refusal(409, 'Tes limites ne peuvent que baisser pour le moment.');
    own.pending = own.pending.filter((change) => change.field !== field);
    if (loosens) own.pending.push({ field, value, effectiveAt: world.clock.now() + COOLING_OFF });
    else own.limits[field] = value;
  }

  function stop(memberId: string, kind: 'PAUSE' | 'SELF_EXCLUSION', duration: unknown) {
    const until = (kind === 'PAUSE' ? PAUSES : EXCLUSIONS).get(text(duration))?.(world.clock.now());
    if (until === undefined) throw new Refusal(400, 'La demande est illisible.');
    const own = restraintsOf(world, memberId);
    if (own.exclusion && own.exclusion.until >= until) throw new Refusal(409, 'Une période plus longue est en cours.');
    own.exclusion = { kind, until };
    return exclusionRecord(memberId);
  }

  routes.get('/users/me/gambling-limits', (c) => c.json(limitsRecord(signedIn(world, c).id)));

  routes.put('/users/me/gambling-limits', async (c) => {
    const { id } = signedIn(world, c);
    const asked = await bodyOf(c);
    for (const field of LIMIT_FIELDS) if (field in asked) setLimit(id, field, limitFrom(asked[field]));
    return c.json(limitsRecord(id));
  });

  routes.get('/users/me/self-exclusion', (c) => c.json(exclusionRecord(signedIn(world, c).id)));

  routes.post('/users/me/pause', async (c) => c.json(stop(signedIn(world, c).id, 'PAUSE', (await bodyOf(c)).duration)));

  routes.post('/users/me/self-exclusion', async (c) => {
    const member = signedIn(world, c);
    const state = stop(member.id, 'SELF_EXCLUSION', (await bodyOf(c)).duration);
    return c.json({ ...state, ...withdrawStakes(world, member) });
  });

  return routes;
}
