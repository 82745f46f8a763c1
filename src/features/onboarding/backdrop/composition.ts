import type { Event } from '#/features/events/event';
import type { Direct } from './murPublic';

/** The plane on which the tiles lie, in points. */
export const MUR = {
  colonnes: 8,
  largeurColonne: 118,
  ecart: 8,
  boite: { largeur: 1000, hauteur: 1300, centreVertical: '46%' },
  perspective: 900,
  inclinaisonX: '34deg',
  rotationZ: '-16deg',
  parColonne: 6,
  /** Copies of a column's tiles, one under the other: the jump back to the start shows the same picture. */
  repetitions: 3,
  decalage: 3,
} as const;

export const TEXTE_TUILE = { fontSize: 10, lineHeight: 13 } as const;

export type TuileDuMur =
  { type: 'evenement'; cle: string; evenement: Event } | { type: 'direct'; cle: string; direct: Direct };

/** Events and chats in turn; every column starts further on in both lists. */
export function composerColonnes(
  evenements: readonly Event[],
  directs: readonly Direct[],
  colonnes: number = MUR.colonnes,
  parColonne: number = MUR.parColonne,
): TuileDuMur[][] {
  if (evenements.length === 0) return [];
  const tuile = (colonne: number, rang: number): TuileDuMur => {
    const isChat = directs.length > 0 && rang % 2 === 1;
    const before = directs.length > 0 ? Math.floor(rang / 2) : rang;
    if (isChat) {
      const direct = directs[(colonne + before) % directs.length] as Direct;
      return { type: 'direct', cle: `d-${colonne}-${rang}-${direct.evenementId}`, direct };
    }
    const evenement = evenements[(colonne * MUR.decalage + before) % evenements.length] as Event;
    return { type: 'evenement', cle: `e-${colonne}-${rang}-${evenement.id}`, evenement };
  };
  return Array.from({ length: colonnes }, (_, colonne) =>
    Array.from({ length: parColonne }, (_, rang) => tuile(colonne, rang)),
  );
}

/** Milliseconds in which a column moves by all its tiles. */
export const dureeColonne = (index: number) => (52 + 9 * (index % 3)) * 1000;

export const colonneDescend = (index: number) => index % 2 === 1;

/** How far up the track of a column stands. */
export function decalageDeLaPiste(progression: number, periode: number, descend: boolean) {
  'worklet';
  const tour = progression % 1;
  return -(descend ? 1 - tour : tour) * periode;
}

export function partDeTuile({ outcomes, totalBets }: Event) {
  const { label, percentage } = outcomes?.[0] ?? {};
  return label && typeof percentage === 'number' && Number(totalBets) > 0
    ? { libelle: label, pourcent: percentage }
    : null;
}
