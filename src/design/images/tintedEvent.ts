/*
 * Reduces an event to what its tints need: its outcomes in order, each with an icon, a served hue
 * or its stakes, and the one outcome that stands for the event. Everything starts from
 * `outcomesOf`, so an event without known outcomes gives empty lists and no first bet.
 */
import { iconeIssue, outcomesInOrder, type Stakes, stakesOn, type WithOutcomes } from '#/core/outcomes';
import type { Adresse } from './cdn';

interface TintedOutcome {
  code: string;
  displayOrder?: number;
  iconUrl?: string | null;
  /**
   * Unchecked here; `teinteServie` later accepts only finite numbers.
   */
  dominantHue?: unknown;
}

/** What the colours of an event's outcomes are taken from. */
export interface TintedEvent extends WithOutcomes<TintedOutcome> {
  id: string;
  imageUrl?: Adresse;
  image?: { original?: Adresse; dominantColor?: string | null } | null;
  dominantHue?: unknown;
  firstBetIssue?: string | null;
  stats?: Stakes | null;
}

const outcomesOf = (event: TintedEvent) => outcomesInOrder<TintedOutcome>(event, (code) => ({ code })) ?? [];

export const issuesATeinter = (event: TintedEvent) =>
  outcomesOf(event).map(({ code, iconUrl, dominantHue }) => ({
    code,
    icon: iconeIssue(event, code) || iconUrl || null,
    dominantHue,
  }));

export const misesParIssue = (event: TintedEvent) =>
  outcomesOf(event).map(({ code }) => {
    const { amount, count } = stakesOn(event.stats ?? {}, code);
    return { code, centimes: amount, paris: count };
  });

/** The outcome that drew the first bet, or else the most of them. */
export function premiereIssueMisee(event: TintedEvent): string | null {
  const stakes = misesParIssue(event);
  // The served code is used only if it belongs to a listed outcome.
  if (stakes.some(({ code }) => code === event.firstBetIssue)) return event.firstBetIssue ?? null;
  // Money alone keeps an outcome in the running, but only the number of bets ranks them. Equal
  // counts keep the outcomes' order.
  const [most] = stakes.filter(({ paris, centimes }) => paris > 0 || centimes > 0).sort((a, b) => b.paris - a.paris);
  return most?.code ?? null;
}

export const issueSuivie = (event: TintedEvent, fallback: string | null) =>
  premiereIssueMisee(event) ?? fallback ?? outcomesOf(event)[0]?.code ?? null;
