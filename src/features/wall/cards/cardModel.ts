import { textOf } from '#/core/api/servedRows';
import type { Klash, KlashStatus } from '#/features/wall/klash';
import { resolvePosterDisplay } from '#/features/wall/posterDisplay';

export const ARRONDI_AFFICHE = 8;
export const MARGE_AFFICHE = 6;
export const INCLINAISON_AFFICHE = '-14deg';
export const HAUTEUR_SQUELETTE_KLASH = 212;

type TerminalLabelKey = 'wall.taken' | 'wall.cancelled' | 'wall.released';

const FINS: Partial<Record<KlashStatus, TerminalLabelKey>> = {
  COMPLETED: 'wall.taken',
  CANCELLED: 'wall.cancelled',
  RELEASED: 'wall.released',
};

export interface WallCardModel {
  action: 'none' | 'accept' | 'cancel';
  isTerminal: boolean;
  terminalLabelKey: TerminalLabelKey | null;
  isMasked: boolean;
}

export interface WallCardOptions {
  canAccept?: boolean;
  /** Shown where it must not act, as in a chat. */
  readOnly?: boolean;
  /** Though read-only, it may be taken. */
  relevable?: boolean;
}

function actionDe(klash: Klash, { canAccept, readOnly, relevable }: WallCardOptions) {
  if (klash.status !== 'OPEN') return 'none';
  if (klash.isOwn) return readOnly ? 'none' : 'cancel';
  return canAccept && (!readOnly || relevable) ? 'accept' : 'none';
}

export const buildWallCardModel = (klash: Klash, options: WallCardOptions = {}): WallCardModel => ({
  action: actionDe(klash, options),
  isTerminal: klash.status !== 'OPEN',
  terminalLabelKey: FINS[klash.status] ?? null,
  isMasked: resolvePosterDisplay(klash.poster).userId === null,
});

/** Something of it is still to be had. */
export const estOuvert = ({ status, remaining }: Klash) => status === 'OPEN' && remaining > 0;

/** Of two records of one klash, the later one: a klash only ever shrinks, and then closes. */
export function plusAvance(klash: Klash, autre: Klash | undefined): Klash {
  if (autre?.id !== klash.id || klash.status !== 'OPEN') return klash;
  return autre.status !== 'OPEN' || autre.remaining < klash.remaining ? autre : klash;
}

/**
 * What others have taken of it, in hundredths. Taken down, a klash may have nothing remaining whatever was taken: then its
 * takes alone tell, and NaN stands for what isn't known.
 */
export function partRelevee({ amount, remaining, status, acceptances }: Klash) {
  const estRetire = remaining === 0 && status !== 'OPEN' && status !== 'COMPLETED';
  if (!estRetire) return Math.max(0, amount - remaining);
  return acceptances ? acceptances.reduce((somme, prise) => somme + prise.amount, 0) : Number.NaN;
}

const nonVide = (texte: unknown) => textOf(texte)?.trim() || null;

export const imageEvenement = (klash: Klash) => nonVide(klash.eventImageUrl) ?? nonVide(klash.event?.imageUrl);

export function contexteEvenement(klash: Klash) {
  const title = nonVide(klash.eventTitle) ?? nonVide(klash.event?.title);
  return title === null ? null : { title, imageUrl: imageEvenement(klash) };
}

/** When its event stops taking bets. */
export const echeanceDuKlash = (klash: Klash) => klash.eventClosesAt ?? klash.closesAt ?? klash.event?.closesAt ?? null;

/** A taunt would give an anonymous poster away. */
export const piqueKlash = ({ isAnonymous, taunt }: Klash) => (isAnonymous ? null : nonVide(taunt));

export const campPris = ({ outcomeLabel }: Klash) => nonVide(outcomeLabel);

export function campEnFaceDuKlash({ event, issue }: Klash): string | null {
  const [a, b] = [nonVide(event?.issueA), nonVide(event?.issueB)];
  return a && b ? ({ A: b, B: a }[issue] ?? null) : null;
}

export const codeKlash = (id: string) =>
  id
    .replace(/[^a-z0-9]/gi, '')
    .slice(-4)
    .toLowerCase();

export const numeroDuKlash = ({ id, code }: Pick<Klash, 'id' | 'code'>) =>
  (textOf(code) || codeKlash(id)).toUpperCase();
