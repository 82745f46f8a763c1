import type { BetPlacementResult } from '#/features/betting/betsApi';
import type { Bet } from '#/features/betting/rules/bet';
import { cleDuRefus, type RaisonDeRefus } from './refusalReasons';

interface Opponents {
  /** Usernames, each once, in the order in which they were met. */
  adversaires: string[];
}

export interface PariApparie extends Opponents {
  type: 'apparie';
  betId: string;
  /** What others have taken, in hundredths of a ZUV like all amounts here. */
  pris: number;
}

export interface PariPartiel extends Opponents {
  type: 'partiel';
  betId: string;
  pris: number;
  enAttente: number;
}

export interface PariEnAttente {
  type: 'enAttente';
  betId: string;
  enAttente: number;
}

/** The stake plays in a lot: bettors put together on an event of many outcomes. */
export interface PariEnLot {
  type: 'lot';
  betId: string;
  mise: number;
  /** What the lot pays if the outcome wins, stake included. Both null until the bet's record is there. */
  potentialWin: number | null;
  participants: number | null;
}

export interface PariRefuse {
  type: 'refus';
  raison: RaisonDeRefus;
  /** What the server says about it, when it says more than the reason. */
  texte?: string;
  /** Until when the member is kept from betting, as an ISO time. */
  jusquau?: string;
}

/** What became of a bet that was sent. */
export type ResultatDuPari =
  | PariApparie
  | PariPartiel
  | PariEnAttente
  | PariEnLot
  /** The answer was lost: nobody knows yet. */
  | { type: 'verification' }
  | PariRefuse;

const amount = (value: number | null | undefined) => Math.max(0, value ?? 0);

/** Names are added in the order given; blank ones and those known already are left out. */
const withNames = (known: readonly string[], names: readonly (string | null | undefined)[]) => [
  ...new Set([...known, ...names.map((name) => name?.trim() ?? '')].filter(Boolean)),
];

export const adversairesDuPlacement = ({ breakdown }: Pick<BetPlacementResult, 'breakdown'>) =>
  withNames(
    [],
    [...(breakdown?.p2pIntraTier ?? []), ...(breakdown?.p2pCascade ?? [])].map(
      ({ opponentUsername }) => opponentUsername,
    ),
  );

export function resultatDuPlacement(answer: BetPlacementResult): PariApparie | PariPartiel | PariEnAttente {
  const { betId, totalMatched = 0, totalPool = 0, totalQueued } = answer;
  const pris = amount((totalMatched ?? 0) + (totalPool ?? 0));
  const enAttente = amount(totalQueued);
  if (pris === 0) return { type: 'enAttente', betId, enAttente };
  const adversaires = adversairesDuPlacement(answer);
  return enAttente > 0
    ? { type: 'partiel', betId, adversaires, pris, enAttente }
    : { type: 'apparie', betId, adversaires, pris };
}

type MaybeBet = Bet | null | undefined;

/** A waiting result as the bet stands now; null when the bet brings nothing new. */
export function resultatSuivi(result: ResultatDuPari, bet: MaybeBet): PariApparie | PariPartiel | null {
  if (!bet || (result.type !== 'enAttente' && result.type !== 'partiel')) return null;
  if (bet.id && bet.id !== result.betId) return null;
  if (typeof bet.amountQueued !== 'number' || !Number.isFinite(bet.amountQueued)) return null;

  const pris = amount((bet.amountP2PIntra ?? 0) + (bet.amountP2PCascade ?? 0) + (bet.amountPool ?? 0));
  const shown = result.type === 'partiel' ? result : { pris: 0, adversaires: [] };
  if (pris <= shown.pris) return null;

  const adversaires = withNames(
    shown.adversaires,
    (bet.opponents ?? []).map(({ username }) => username),
  );
  const enAttente = amount(bet.amountQueued);
  const taken = { betId: result.betId, adversaires, pris };
  return enAttente > 0 ? { type: 'partiel', ...taken, enAttente } : { type: 'apparie', ...taken };
}

const activeLots = ({ participations }: Bet) => (participations ?? []).filter(({ status }) => status === 'ACTIVE');

/** The lot that a bet plays in; null while it has none, or while nobody can say what it pays. */
export function resultatEnLot(bet: MaybeBet): PariEnLot | null {
  const lots = bet ? activeLots(bet) : [];
  if (!bet || lots.length === 0 || typeof bet.potentialWin !== 'number') return null;
  const participants = lots.reduce((total, { participantCount = 0 }) => total + participantCount, 0);
  return { type: 'lot', betId: bet.id, mise: bet.amount, potentialWin: bet.potentialWin, participants };
}

/** What the lots of a bet hold together, and what a win would leave to the house. */
export function detailDuLot(bet: MaybeBet): { pot: number | null; commission: number | null } {
  const lots = bet ? activeLots(bet) : [];
  return {
    pot: lots.length > 0 ? lots.reduce((total, { pot = 0 }) => total + pot, 0) : null,
    commission: typeof bet?.potentialCommission === 'number' ? bet.potentialCommission : null,
  };
}

/** The sentence that sums up a result, and the tone in which it is told. `enFile` is for events of many outcomes. */
export function resumeDuResultat(result: ResultatDuPari, enFile: boolean) {
  switch (result.type) {
    case 'apparie':
      return { cle: 'refonte.pari.resultat.confirme', ton: 'success' } as const;
    case 'partiel':
      return { cle: 'refonte.pari.resultat.partiel', ton: 'success' } as const;
    case 'enAttente':
      return { cle: enFile ? 'refonte.pari.resultat.enFile' : 'refonte.pari.resultat.attente', ton: 'info' } as const;
    case 'lot':
      return { cle: 'refonte.pari.resultat.lot', ton: 'success' } as const;
    case 'verification':
      return { cle: 'refonte.pari.resultat.verification', ton: 'info' } as const;
    case 'refus':
      return { cle: cleDuRefus(result.raison), ton: 'error' } as const;
  }
}
