import { instantDe } from '#/core/format/dates';
import type { TriZarnel } from '#/features/betting/history/betSorts';
import { estVivant, miseAffichee, partsDuPari } from '#/features/betting/model/betStakes';
import type { Bet } from '#/features/betting/rules/bet';
import { announcedGain } from '#/features/betting/rules/gains';

const VALEURS: Record<TriZarnel['field'], (bet: Bet) => number | null> = {
  // The same day as on the card: an open bet by its placing, a settled one by its end.
  date: (bet) => instantDe(estVivant(bet) ? bet.createdAt : bet.resolvedAt || bet.updatedAt || bet.createdAt),
  amount: miseAffichee,
  potential: (bet) => announcedGain(bet),
};

/** What isn't known comes last, whichever way the order runs. */
function trierLesParis(bets: readonly Bet[], { field, direction }: TriZarnel): Bet[] {
  const sens = direction === 'desc' ? -1 : 1;
  const lus = bets.map((bet) => ({ bet, valeur: VALEURS[field](bet) }));
  return lus
    .sort((a, b) => {
      if (a.valeur === null || b.valeur === null) return Number(a.valeur === null) - Number(b.valeur === null);
      return sens * (a.valeur - b.valeur);
    })
    .map(({ bet }) => bet);
}

/** A partly taken bet whose rest has come back waits for nobody any more. */
const attend = (bet: Bet) => bet.status !== 'POOLED' && partsDuPari(bet).attente > 0;

/** The segments, in their order. */
export const SEGMENTS = ['tous', 'attente', 'actifs', 'finis'] as const;
export type CleDeSegment = (typeof SEGMENTS)[number];

interface Paris {
  /** As the server calls them. One whose stake has come back whole is over all the same. */
  ouverts: readonly Bet[];
  /** The settled ones that have been loaded. */
  regles: readonly Bet[];
}

/** What a segment lists. A bet that has just ended may still be among the open ones: its result counts. */
export function parisDuSegment(segment: CleDeSegment, { ouverts, regles }: Paris, tri: TriZarnel): Bet[] {
  const connus = new Set(regles.map(({ id }) => id));
  const autres = ouverts.filter(({ id }) => !connus.has(id));
  const vivants = autres.filter(estVivant);
  const finis = [...regles, ...autres.filter((bet) => !estVivant(bet))];
  switch (segment) {
    case 'attente':
      return trierLesParis(vivants.filter(attend), tri);
    case 'actifs':
      return trierLesParis(
        vivants.filter((bet) => !attend(bet)),
        tri,
      );
    case 'finis':
      return trierLesParis(finis, tri);
    case 'tous':
      return [...trierLesParis(vivants, tri), ...trierLesParis(finis, tri)];
  }
}
