import { type Clock, DAY, HOUR, MINUTE } from '../base/clock.ts';
import type { Random } from '../base/random.ts';
import type { SandboxEvent } from '../base/types.ts';
import { CULTURE } from './catalogue/culture.ts';
import { SOCIETY } from './catalogue/society.ts';
import { SPORT } from './catalogue/sport.ts';
import { TOMORROW } from './catalogue/tomorrow.ts';
import { type EventPlan, readEvents } from './readEvents.ts';
import { thematicOf } from './thematics.ts';

/** How long the common pot of an ordinary event takes to form. */
const POOL_PHASE = 2 * MINUTE;

/** French punctuation keeps to its word, as in the texts of the app. */
const typeset = (text: string) => text.replace(/ ([?!:;»%€°])/g, '\u202f$1').replace(/« /g, '«\u202f');

/** Pictures return in another framing, so that a list doesn't show the same one twice in a row. */
function framing(picture: string, seen: Map<string, number>) {
  const count = seen.get(picture) ?? 0;
  seen.set(picture, count + 1);
  return `scenes/${picture}${['', '-miroir', '-pres'][count % 3]}`;
}

const slug = (label: string) =>
  label
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-');

export type PlannedEvent = { event: SandboxEvent; stake?: { issue: string; amount: number } };

export function createEvents(clock: Clock, random: Random): PlannedEvent[] {
  const start = clock.now();
  const seen = new Map<string, number>();
  const create = (plan: EventPlan): PlannedEvent => {
    const bettingClosesAt = start + plan.closes;
    const closesAt = plan.inPoolPhase ? start + 20 * HOUR : bettingClosesAt + POOL_PHASE;
    const resultAt = plan.result === undefined ? closesAt + random.between(40, 180) * MINUTE : start + plan.result;
    const age = random.between(2, 30) * DAY + random.between(0, 20) * HOUR;
    const opensAt = plan.opens === undefined ? Math.min(start, bettingClosesAt) - age : start + plan.opens;
    const { key, category } = thematicOf(plan.subcategory);
    const id = random.id();
    const many = plan.outcomes.length > 2;
    const outcomes = plan.outcomes.map(({ label }, index) => ({
      id: plan.listed ? random.id() : `${id}:${'AB'[index]}`,
      code: many ? `O${index + 1}` : 'AB'.charAt(index),
      label: typeset(label),
      icon: plan.crests ? `crests/${slug(label)}` : undefined,
    }));
    const lean = plan.outcomes.map(({ weight }) => weight);
    const known = plan.outcomes.findIndex(({ wins }) => wins);
    const destiny = outcomes[known < 0 ? random.weighted(lean) : known]?.code ?? null;
    const backed = plan.outcomes.findIndex(({ label }) => label === plan.stake?.label);
    if (plan.stake && backed < 0) throw new Error(`« ${plan.title} » has no outcome « ${plan.stake.label} ».`);
    return {
      event: {
        id,
        title: typeset(plan.title),
        description: typeset(plan.description),
        thematic: key,
        category,
        subcategory: plan.subcategory,
        picture: plan.picture && framing(plan.picture, seen),
        featured: plan.featured,
        outcomes,
        listed: plan.listed,
        lean,
        opensAt,
        bettingClosesAt,
        closesAt,
        resultAt: Math.max(resultAt, closesAt),
        status: 'OPEN',
        destiny: plan.calledOff ? null : destiny,
        updatedAt: opensAt,
      },
      stake: plan.stake && { issue: outcomes[backed]?.code ?? '', amount: plan.stake.zuv * 100 },
    };
  };
  return [SPORT, CULTURE, SOCIETY, TOMORROW].flatMap(readEvents).map(create);
}
