import { fieldsOf, textOf } from '#/core/api/servedRows';
import { montantServi } from '#/core/format/montantServi';
import { isFiniteNumber } from '#/features/wall/api/wallAnswers';
import { KLASH_STATUSES, type Klash } from '#/features/wall/klash';

// Amounts are in hundredths unless their name says ZUV. A floor is rounded up to whole coins, a ceiling down.
const plancherZuv = (centimes: number) => Math.ceil(centimes / 100);
const plafondZuv = (centimes: number) => Math.floor(centimes / 100);
const SANS_LIMITE = Number.POSITIVE_INFINITY;

/** A smallest amount in words. Cut off like any other, it would be one that is refused. */
export const minimumLisible = (centimes: number, options?: Parameters<typeof montantServi>[1]) =>
  montantServi(100 * plancherZuv(centimes), options);

export interface Plage {
  min: number;
  max: number;
}

interface Limites {
  minCentimes: number;
  resteCentimes: number;
  /** An unknown balance limits nothing. */
  soldeCentimes: number | null;
  plage: Plage | null;
}

export interface BornesDeReleve {
  minZuv: number;
  maxZuv: number;
  /** What sets the maximum. */
  plafond: 'reste' | 'plage' | 'solde';
  /** Why no take is possible. */
  blocage: 'reste' | 'solde' | null;
  basCentimes: number;
}

export const estPremierMatch = ({ amount, remaining }: Klash) => remaining === amount;

/** The poster's range, as long as it binds: for the first take only. */
export function plageDeReleve(klash: Klash): Plage | null {
  const { rangeMin: min, rangeMax: max } = klash;
  return estPremierMatch(klash) && min != null && max != null ? { min, max } : null;
}

export function bornesDeReleve({ minCentimes, resteCentimes, soldeCentimes, plage }: Limites): BornesDeReleve {
  const basCentimes = Math.max(minCentimes, plage?.min ?? 0);
  const offert = Math.min(resteCentimes, plage?.max ?? SANS_LIMITE);
  const solde = soldeCentimes ?? SANS_LIMITE;
  const minZuv = plancherZuv(basCentimes);
  const maxZuv = plafondZuv(Math.max(0, Math.min(offert, solde)));
  const offre = plage ? 'plage' : 'reste';
  const manque = solde < basCentimes ? 'solde' : 'reste';
  return {
    minZuv,
    maxZuv,
    plafond: solde < offert ? 'solde' : offre,
    blocage: maxZuv < minZuv ? manque : null,
    basCentimes,
  };
}

const CLES_DE_REFUS = {
  vide: 'wall.errAmountInvalid',
  nonNumerique: 'wall.errAmountInvalid',
  nul: 'wall.errAmountInvalid',
  sousMinimum: 'wall.errBelowMinimum',
  auDessusDuReliquat: 'wall.errAboveRemaining',
  horsIntervalle: 'wall.errOutOfRange',
  soldeInsuffisant: 'wall.errBalance',
} as const;

type MotifDeRefus = keyof typeof CLES_DE_REFUS;

function motifDeRefus(klash: Klash, texte: string, centimes: number, solde: number | null): MotifDeRefus | null {
  if (!texte.trim()) return 'vide';
  if (!Number.isFinite(Number(texte))) return 'nonNumerique';
  if (centimes <= 0) return 'nul';
  if (centimes < klash.minMatchAmount) return 'sousMinimum';
  if (centimes > klash.remaining) return 'auDessusDuReliquat';
  const plage = plageDeReleve(klash);
  if (plage && (centimes < plage.min || centimes > plage.max)) return 'horsIntervalle';
  return solde !== null && centimes > solde ? 'soldeInsuffisant' : null;
}

export function validerAcceptation(klash: Klash, texte: string, centimes: number, solde: number | null) {
  const motif = motifDeRefus(klash, texte, centimes, solde);
  return { ok: motif === null, motif };
}

export const messageRefusKey = (motif: MotifDeRefus | null) => (motif && CLES_DE_REFUS[motif]) ?? 'wall.errGeneric';

/** The smallest take, twice that, and the largest; `tout` is all that remains. */
export function rapidesDeReleve(minCentimes: number, resteCentimes: number, solde: number | null, plage: Plage | null) {
  const { minZuv: bas, maxZuv: haut } = bornesDeReleve({ minCentimes, resteCentimes, soldeCentimes: null, plage });
  const petits = [bas, 2 * bas].filter((zuv) => zuv < haut).map((zuv) => ({ zuv, tout: false }));
  return [...petits, { zuv: haut, tout: haut === plafondZuv(resteCentimes) }].filter(
    ({ zuv }) => zuv > 0 && zuv >= bas && zuv <= plafondZuv(solde ?? SANS_LIMITE),
  );
}

/** Brings a typed amount down to what can be taken. */
export function plafonnerReleve(texte: string, resteCentimes: number, soldeCentimes: number | null) {
  const reste = plafondZuv(resteCentimes);
  const solde = plafondZuv(soldeCentimes ?? SANS_LIMITE);
  const maximum = Math.min(reste, solde);
  if (!(Number.parseInt(texte, 10) > maximum)) return { valeur: texte, plafond: null };
  return { valeur: String(Math.max(0, maximum)), plafond: solde < reste ? 'solde' : 'reste' } as const;
}

type MessageDeReleve =
  | { type: 'sousMinimum' | 'soldeInsuffisant'; minCentimes: number }
  | { type: 'horsPlage' | 'intervalle'; minCentimes: number; maxCentimes: number }
  | { type: 'reste'; resteCentimes: number }
  | { type: 'solde'; soldeCentimes: number };

interface Saisie extends Limites {
  miseCentimes: number;
  plafond: BornesDeReleve['plafond'] | null;
}

export function messageDeReleve(saisie: Saisie): MessageDeReleve {
  const { minCentimes, resteCentimes, soldeCentimes, plage, miseCentimes: mise, plafond } = saisie;
  const bas = Math.max(minCentimes, plage?.min ?? 0);
  if (mise > 0 && mise < minCentimes) return { type: 'sousMinimum', minCentimes };
  if (mise > 0 && plage && (mise < plage.min || mise > plage.max)) {
    return { type: 'horsPlage', minCentimes: plage.min, maxCentimes: plage.max };
  }
  if (soldeCentimes !== null && soldeCentimes < bas) return { type: 'soldeInsuffisant', minCentimes: bas };
  if (plafond === 'reste') return { type: 'reste', resteCentimes };
  if (plafond === 'solde' && soldeCentimes !== null) return { type: 'solde', soldeCentimes };
  const haut = Math.min(resteCentimes, plage?.max ?? SANS_LIMITE, soldeCentimes ?? SANS_LIMITE);
  return { type: 'intervalle', minCentimes: bas, maxCentimes: haut };
}

export const estUnRefus = ({ type }: MessageDeReleve) =>
  ['sousMinimum', 'horsPlage', 'soldeInsuffisant'].includes(type);

export function lireReponseDeReleve(body: unknown) {
  const reponse = fieldsOf(body);
  const klash = fieldsOf(reponse.wallBet);
  const statut = (servi: unknown) => KLASH_STATUSES.find((connu) => connu === servi);
  return {
    betId: textOf(reponse.acceptorBetId) || textOf(reponse.betId) || null,
    remaining: [reponse.remaining, klash.remaining].find(isFiniteNumber) ?? null,
    status: statut(reponse.status) ?? statut(klash.status) ?? null,
  };
}
