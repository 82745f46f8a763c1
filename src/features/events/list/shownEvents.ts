import { instantDe } from '#/core/format/dates';
import type { Event } from '#/features/events/event';
import { echeanceDesParis, parisOuverts } from '#/features/events/model/bettingWindow';
import { volume } from '#/features/events/model/featured';

interface ReceivedPage {
  data: readonly Event[];
  /** When it arrived. */
  recuA: number;
}

/** Among those that still take bets; the earlier of equals. */
export function choisirLePlusMise(events: readonly Event[], now: number): Event | null {
  let chosen: Event | null = null;
  let most = 0;
  for (const event of events) {
    const staked = volume(event);
    if (staked <= most || !parisOuverts(event, now)) continue;
    chosen = event;
    most = staked;
  }
  return chosen;
}

export function fermeAvant(event: Event, instant: number): boolean {
  const deadline = instantDe(echeanceDesParis(event));
  return deadline !== null && deadline <= instant;
}

/** Each event once, without those that had closed before their page came. One that closes later stays in its place. */
export function listeAffichee(pages: readonly ReceivedPage[], excluded: string | null = null): Event[] {
  const met = new Set([excluded]);
  return pages.flatMap(({ data, recuA }) =>
    data.filter((event) => {
      if (met.has(event.id)) return false;
      met.add(event.id);
      return !fermeAvant(event, recuA);
    }),
  );
}
