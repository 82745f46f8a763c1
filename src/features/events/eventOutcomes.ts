import { sum } from '#/core/sum';
import type { Event, EventOutcome, EventStats, Figure, ServedOutcome } from './event';

export type Side = 'A' | 'B';

export function toNum(value: Figure): number {
  const number = typeof value === 'number' || typeof value === 'string' ? Number(value) : 0;
  return Number.isFinite(number) ? number : 0;
}

const firstFigure = (...values: Figure[]) => values.map(toNum).find((value) => value !== 0) ?? 0;

export const asBinaryIssue = (code: string | null | undefined): Side | null =>
  code === 'A' || code === 'B' ? code : null;

const OPPOSITE = { A: 'B', B: 'A' } as const;

export function binaryOppositeIssue(code: string | null | undefined): Side | null {
  const side = asBinaryIssue(code);
  return side && OPPOSITE[side];
}

const sideLabel = (event: Event, side: Side) => event[`issue${side}`]?.trim() || side;
const sideIcon = (event: Event, side: Side) =>
  event[`issue${side}Icon`]?.thumbnail ?? event[`issue${side}IconUrl`] ?? null;

export function nombreDIssues(event: Event | null | undefined): number | null {
  if (event?.outcomes?.length) return event.outcomes.length;
  const count = event?.outcomeCount;
  return typeof count === 'number' && Number.isFinite(count) && count > 0 ? count : null;
}

export const aPlusDeDeuxIssues = (event: Event | null | undefined) => (nombreDIssues(event) ?? 2) > 2;

const legacyWeight = (stats: EventStats, side: Side | null) => ({
  count: side ? firstFigure(stats[`issue${side}Count`], stats[`totalBets${side}`]) : 0,
  amount: side ? firstFigure(stats[`issue${side}Amount`], stats[`totalAmount${side}`]) : 0,
});

/** Shares of the bets; of the stakes only where no bet was counted. */
function marketShares(outcomes: readonly { code: string }[], stats: EventStats): (number | null)[] {
  const own = outcomes.map(({ code }) => stats.byOutcome?.find((entry) => entry.code === code));
  const none = outcomes.map(() => null);
  if (outcomes.length > 2 && own.includes(undefined)) return none;
  const weights = outcomes.map(({ code }, index) => {
    const entry = own[index];
    if (!entry) return legacyWeight(stats, asBinaryIssue(code));
    return { count: toNum(entry.totalBets), amount: toNum(entry.totalAmount) };
  });
  const counts = weights.map(({ count }) => count);
  const parts = sum(counts) > 0 ? counts : weights.map(({ amount }) => amount);
  const total = sum(parts);
  if (total <= 0) return none;
  const shares = parts.map((part) => Math.round((part / total) * 100));
  return shares.length === 2 && shares[0] !== undefined ? [shares[0], 100 - shares[0]] : shares;
}

const twoSides = (event: Event): ServedOutcome[] =>
  (['A', 'B'] as const).map((side, displayOrder) => ({
    id: `${event.id}:${side}`,
    code: side,
    label: sideLabel(event, side),
    displayOrder,
    iconUrl: sideIcon(event, side),
    isWinner: event.winningIssue ? event.winningIssue === side : null,
  }));

/** In display order, with their shares; `null` for an event of many outcomes that came without their list. */
export function getEventOutcomes(event: Event): EventOutcome[] | null {
  if (!event.outcomes?.length && (event.outcomeCount ?? 2) > 2) return null;
  const served = event.outcomes?.length ? event.outcomes : twoSides(event);
  const outcomes = served
    .map((outcome) => ({ ...outcome, displayOrder: outcome.displayOrder ?? 0, isWinner: outcome.isWinner ?? null }))
    .sort((one, other) => one.displayOrder - other.displayOrder);
  const shares = marketShares(outcomes, event.stats ?? {});
  return outcomes.map((outcome, index) => ({ ...outcome, percentage: shares[index] ?? null }));
}

export const resolveOutcome = (event: Event, code: string | null | undefined): EventOutcome | null =>
  getEventOutcomes(event)?.find((outcome) => outcome.code === code) ?? null;

export function binaryIssueLabel(code: string | null | undefined, labelA?: string, labelB?: string): string {
  const side = asBinaryIssue(code);
  return side ? (side === 'A' ? labelA : labelB)?.trim() || side : (code ?? '');
}

/** `nameSide` names the sides of a two-sided event as the caller wants them. */
export function nommerIssue(
  event: Event | null | undefined,
  code: string | null | undefined,
  nameSide: (side: Side) => string,
): string {
  if (!code) return '';
  const side = asBinaryIssue(code);
  if (side && !aPlusDeDeuxIssues(event)) return nameSide(side);
  const label = event && resolveOutcome(event, code)?.label;
  return label ?? (side ? nameSide(side) : code);
}

export function iconeIssue(event: Event | null | undefined, code: string | null | undefined): string | null {
  if (!event || !code) return null;
  const side = asBinaryIssue(code);
  const outcome = side && !aPlusDeDeuxIssues(event) ? null : resolveOutcome(event, code);
  if (outcome) return outcome.iconUrl ?? null;
  return side && sideIcon(event, side);
}

export function libelleIssueGagnante(event: Event, given?: string | null): string | null {
  const code = given ?? event.winningIssue;
  const side = asBinaryIssue(code);
  if (side) return sideLabel(event, side);
  if (code) return resolveOutcome(event, code)?.label ?? code;
  return event.outcomes?.find(({ isWinner }) => isWinner === true)?.label ?? null;
}

export function libelleIssueAdverse(event: Event, code: string | null | undefined): string | null {
  const outcomes = code ? getEventOutcomes(event) : null;
  return outcomes?.length === 2 ? (outcomes.find((outcome) => outcome.code !== code)?.label ?? null) : null;
}

/** The event as two sides, whatever it is. */
export function getEventIssues(event: Event) {
  const outcomes = getEventOutcomes(event);
  const found = { A: resolveOutcome(event, 'A'), B: resolveOutcome(event, 'B') };
  const isPair = outcomes?.length === 2 && found.A !== null && found.B !== null;
  const side = (name: Side) => ({
    side: name,
    label: (isPair && found[name]?.label) || sideLabel(event, name),
    iconUrl: (isPair ? found[name]?.iconUrl : iconeIssue(event, name)) ?? null,
    percentage: isPair ? (found[name]?.percentage ?? null) : null,
  });
  return {
    nombreDIssues: aPlusDeDeuxIssues(event) ? (outcomes?.length ?? event.outcomeCount ?? null) : null,
    a: side('A'),
    b: side('B'),
  };
}

const YES = /^(oui|yes)(?=$|[\s,.:;!?—–-])/i;
const NO = /^(non|no)(?=$|[\s,.:;!?—–-])/i;

/** « Oui, bien sûr » and « Non merci » become « Oui » and « Non »; other labels stay whole. */
export function libellesCourtsBinaires(labelA: string, labelB: string): [string, string] {
  for (const [ofA, ofB] of [
    [YES, NO],
    [NO, YES],
  ] as const) {
    const a = labelA.trim().match(ofA)?.[1];
    const b = labelB.trim().match(ofB)?.[1];
    if (a && b) return [a, b];
  }
  return [labelA, labelB];
}
