import type { Bet } from '#/features/betting/rules/bet';
import type { Event } from '#/features/events/event';
import { nommerIssue } from '#/features/events/eventOutcomes';
import { resteAContester } from '#/features/events/market/contest';
import { shareBetWin } from '#/features/sharing/shareBetWin';

const somme = (montants: readonly number[]) => montants.reduce((total, montant) => total + montant, 0);

/** Tells others what the member has won here. */
export function partagerLeGain(event: Event, paris: readonly Bet[]) {
  const gagnes = paris.filter(({ status }) => status === 'WON');
  const [premier] = gagnes;
  if (!premier) return;
  void shareBetWin({
    isWin: true,
    eventTitle: event.title,
    issue: nommerIssue(event, premier.issue, (side) => event[`issue${side}`]?.trim() || side),
    amount: somme(gagnes.map(({ amount, amountRefunded = 0 }) => amount - amountRefunded)),
    winnings: somme(gagnes.map(({ winAmount }) => winAmount ?? 0)),
    ...(gagnes.length === 1 && { betId: premier.id }),
  });
}

/** Milliseconds left to dispute the result; none once it was. */
export const tempsPourContester = (event: Event, maintenant: number) =>
  event.disputedAt ? null : resteAContester(event.resolvedAt, maintenant);
