import { aPlusDeDeuxIssues, asBinaryIssue, iconeIssue, outcomesInOrder, type Side, stakesOn } from '#/core/outcomes';
import { sum } from '#/core/sum';
import type { Event, EventOutcome, EventStats, ServedOutcome } from './event';

export { aPlusDeDeuxIssues, asBinaryIssue, iconeIssue, nombreDIssues, type Side, toNum } from '#/core/outcomes';

const OPPOSITE = { A: 'B', B: 'A' } as const;

export function binaryOppositeIssue(code: string | null | undefined): Side | null {
  const side = asBinaryIssue(code);
  return side && OPPOSITE[side];
}

const sideLabel = (event: Event, side: Side) => event[`issue${side}`]?.trim() || side;

/** Shares of the bets; of the stakes only where no bet was counted. */
function marketShares(outcomes: readonly { code: string }[], stats: EventStats): (number | null)[] {
  const isListed = ({ code }: { code: string }) => stats.byOutcome?.some((entry) => entry.code === code);
  const none = outcomes.map(() => null);
  if (outcomes.length > 2 && !outcomes.every(isListed)) return none;
  const weights = outcomes.map(({ code }) => stakesOn(stats, code));
  const counts = weights.map(({ count }) => count);
  const parts = sum(counts) > 0 ? counts : weights.map(({ amount }) => amount);
  const total = sum(parts);
  if (total <= 0) return none;
  const shares = parts.map((part) => Math.round((part / total) * 100));
  return shares.length === 2 && shares[0] !== undefined ? [shares[0], 100 - shares[0]] : shares;
}

/** In display order, with their shares; `null` for an event of many outcomes that came without their list. */
export function getEventOutcomes(event: Event): EventOutcome[] | null {
  const outcomes = outcomesInOrder<ServedOutcome>(event, (side, displayOrder) => ({
    id: `${event.id}:${side}`,
    code: side,
    label: sideLabel(event, side),
    displayOrder,
    iconUrl: iconeIssue(event, side),
    isWinner: event.winningIssue ? event.winningIssue === side : null,
  }));
  if (!outcomes) return null;
  const shares = marketShares(outcomes, event.stats ?? {});
  return outcomes.map((outcome, index) => ({
    ...outcome,
    displayOrder: outcome.displayOrder ?? 0,
    isWinner: outcome.isWinner ?? null,
    percentage: shares[index] ?? null,
  }));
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

/** Undefined while nobody has said who won. */
export const codeGagnant = ({ winningIssue, outcomes }: Event) =>
  winningIssue ?? outcomes?.find(({ isWinner }) => isWinner)?.code;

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
