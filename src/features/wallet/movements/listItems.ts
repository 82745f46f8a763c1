import { eachOnce } from '#/core/eachOnce';
import { formatHeure, formatJourCourt, instantDe, jourCalendaire, localeDesDates } from '#/core/format/dates';
import { formateurDate } from '#/core/format/localeFormatters';
import type { Transaction } from '#/features/wallet/records';
import { i18n } from '#/i18n/i18n';
import { monthTitle } from './months';
import { montantAffiche, sensDuMouvement } from './movement';

interface Groupe {
  genre: 'groupe';
  cle: string;
  titre: string;
  sousTotal: number | null;
}

export type ElementDeListe = Groupe | { genre: 'mouvement'; cle: string; tx: Transaction; quand: string };

/** Without those whose date can't be read. */
export const newestFirst = (movements: readonly Transaction[]) =>
  movements
    .flatMap((tx) => {
      const instant = instantDe(tx.createdAt);
      return instant === null ? [] : [{ tx, date: new Date(instant) }];
    })
    .sort((one, other) => other.date.getTime() - one.date.getTime());

export const recentDayTitle = (day: 'aujourdhui' | 'hier'): string =>
  i18n.t(day === 'hier' ? 'refonte.portefeuille.releve.hier' : 'refonte.portefeuille.releve.aujourdhui');

function dayTitle({ createdAt }: Transaction, date: Date, now: number) {
  const day = jourCalendaire(createdAt, now);
  if (day !== 'plusTot') return recentDayTitle(day);
  const locale = localeDesDates();
  const number = locale === 'fr-FR' && date.getDate() === 1 ? '1er' : date.getDate();
  return `${number} ${formateurDate(locale, { month: 'long' }).format(date)}`;
}

/** This month day by day, with subtotals; before it, month by month. */
export function elementsDeLaListe(movements: readonly Transaction[], now: number, isComplete: boolean) {
  const today = new Date(now);
  const startOfMonth = new Date(today.getFullYear(), today.getMonth(), 1);
  const items: ElementDeListe[] = [];
  let section: Groupe | undefined;
  for (const { tx, date } of newestFirst(movements)) {
    const byDay = date >= startOfMonth;
    const month = `${date.getFullYear()}-${date.getMonth()}`;
    const cle = byDay ? `j-${month}-${date.getDate()}` : `m-${month}`;
    if (section?.cle !== cle) {
      const titre = byDay ? dayTitle(tx, date, now) : monthTitle(date, now);
      section = { genre: 'groupe', cle, titre, sousTotal: byDay ? 0 : null };
      items.push(section);
    }
    if (section.sousTotal !== null && sensDuMouvement(tx) !== 'info') section.sousTotal += montantAffiche(tx);
    items.push({
      genre: 'mouvement',
      cle: tx.id,
      tx,
      quand: byDay ? formatHeure(date) : formatJourCourt(tx.createdAt),
    });
  }
  // The next page may still add to it.
  if (section && !isComplete) section.sousTotal = null;
  return items;
}

export const movementsOfPages = (pages: readonly { data: Transaction[] }[] = []) =>
  eachOnce(pages.flatMap(({ data }) => data));
