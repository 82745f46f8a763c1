import { sum } from '#/core/sum';
import { miseRetenue } from '#/features/betting/model/betStakes';
import type { Bet } from '#/features/betting/rules/bet';
import { shareBetWin } from '#/features/betting/sharing/shareBetWin';
import type { Event } from '#/features/events/event';
import { nommerIssue } from '#/features/events/eventOutcomes';
import { resteAContester } from '#/features/events/market/contest';

/** Tells others what the member has won here. */
export function partagerLeGain(event: Event, paris: readonly Bet[]) {
  const gagnes = paris.filter(({ status }) => status === 'WON');
  const [premier] = gagnes;
  const verses = gagnes.flatMap(({ winAmount }) => winAmount ?? []);
  if (!premier) return;
  void shareBetWin({
    isWin: true,
    eventId: event.id,
    eventTitle: event.title,
    issue: nommerIssue(event, premier.issue, (side) => event[`issue${side}`]?.trim() || side),
    amount: sum(gagnes.map(miseRetenue)),
    winnings: verses.length === gagnes.length ? sum(verses) : undefined,
    ...(gagnes.length === 1 && { betId: premier.id }),
  });
}

/** Milliseconds left to dispute the result; none once it was. */
export const tempsPourContester = (event: Event, maintenant: number) =>
  event.disputedAt ? null : resteAContester(event.resolvedAt, maintenant);
