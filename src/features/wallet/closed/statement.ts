import { safeNumber } from '#/core/format/amounts';
import { formatHeure, formatJourCourt, jourCalendaire, memeJour } from '#/core/format/dates';
import { newestFirst, recentDayTitle } from '#/features/wallet/movements/listItems';
import { monthTitle } from '#/features/wallet/movements/months';
import type { Transaction } from '#/features/wallet/records';

export const MOUVEMENTS_MONTRES = 3;

/** A movement, or the payouts of one event that follow each other on one day: it then speaks of the newest. */
export interface LigneDuReleve {
  cle: string;
  txId: string;
  type: string;
  nombre: number;
  /** Signed. */
  montant: number;
  quand: string;
  jour: ReturnType<typeof jourCalendaire>;
  eventId: string | null;
  tx: Transaction;
}

interface GroupeDuReleve {
  cle: string;
  titre: string;
  lignes: LigneDuReleve[];
}

function lineOf(tx: Transaction, now: number): LigneDuReleve {
  const jour = jourCalendaire(tx.createdAt, now);
  const size = Math.abs(safeNumber(tx.amount));
  return {
    cle: tx.id,
    txId: tx.id,
    type: tx.type,
    nombre: 1,
    montant: tx.isCredit === true ? size : -size,
    quand: jour === 'plusTot' ? formatJourCourt(tx.createdAt) : formatHeure(tx.createdAt),
    jour,
    eventId: tx.eventId ?? null,
    tx,
  };
}

const joins = (line: LigneDuReleve, last: LigneDuReleve) =>
  [line, last].every(({ type }) => type === 'WIN_PAYOUT') &&
  Boolean(line.eventId) &&
  line.eventId === last.eventId &&
  memeJour(line.tx.createdAt, last.tx.createdAt);

export function groupesDuReleve(movements: readonly Transaction[], now: number): GroupeDuReleve[] {
  const groups: GroupeDuReleve[] = [];
  for (const { tx, date } of newestFirst(movements)) {
    const line = lineOf(tx, now);
    const { jour } = line;
    const cle = jour === 'plusTot' ? `${date.getFullYear()}-${date.getMonth()}` : jour;
    const group = groups.at(-1);
    const last = group?.lignes.at(-1);
    if (group?.cle !== cle) {
      groups.push({ cle, titre: jour === 'plusTot' ? monthTitle(date, now) : recentDayTitle(jour), lignes: [line] });
    } else if (last && joins(line, last)) {
      last.nombre += 1;
      last.montant += line.montant;
    } else group.lignes.push(line);
  }
  return groups;
}

export const derniersMouvements = (movements: readonly Transaction[], now: number, count = MOUVEMENTS_MONTRES) =>
  groupesDuReleve(movements, now)
    .flatMap(({ lignes }) => lignes)
    .slice(0, count);
