import type { TFunction } from 'i18next';
import { instantDe } from '#/core/format/dates';
import type { Challenge } from '#/features/social/challenges/challenge';

/** The member's record of challenges with one other member. */
export interface FriendBalance {
  gagnes: number;
  perdus: number;
  /** The last results, oldest first; true for a win. */
  suite: boolean[];
  /** Challenges of theirs that wait for the member's answer. */
  aAccepter: number;
}

export const POINTS_MAX = 5;

const bilanVide = (): FriendBalance => ({ gagnes: 0, perdus: 0, suite: [], aAccepter: 0 });
const VIDE = bilanVide();

const temps = (iso: string | null | undefined) => instantDe(iso) ?? 0;

/** Whether a challenge still waits for an answer. */
export const encoreOuvert = ({ status, expiresAt, event }: Challenge, maintenant: number) =>
  status === 'PENDING' &&
  (!expiresAt || temps(expiresAt) > maintenant) &&
  (!event?.status || event.status.toUpperCase() === 'OPEN');

export const autreJoueur = ({ fromUserId, toUserId }: Challenge, moiId: string) =>
  fromUserId === moiId ? toUserId : fromUserId;

export function bilansParAmi(defis: readonly Challenge[], moiId: string | null | undefined, maintenant: number) {
  const bilans = new Map<string, FriendBalance>();
  if (!moiId) return bilans;
  const entree = (id: string) => {
    const bilan = bilans.get(id) ?? bilanVide();
    bilans.set(id, bilan);
    return bilan;
  };
  const regles = defis
    .filter(({ result }) => result === 'WON' || result === 'LOST')
    .sort((a, b) => temps(a.resolvedAt ?? a.createdAt) - temps(b.resolvedAt ?? b.createdAt));
  for (const defi of regles) {
    const bilan = entree(autreJoueur(defi, moiId));
    const gagne = defi.result === 'WON';
    bilan[gagne ? 'gagnes' : 'perdus'] += 1;
    bilan.suite = [...bilan.suite, gagne].slice(-POINTS_MAX);
  }
  for (const defi of defis) {
    if (defi.toUserId === moiId && encoreOuvert(defi, maintenant)) entree(defi.fromUserId).aAccepter += 1;
  }
  return bilans;
}

export const bilanDe = (bilans: ReadonlyMap<string, FriendBalance>, amiId: string) => bilans.get(amiId) ?? VIDE;

/** A record as a screen reader says it. */
export const lectureBilan = (t: TFunction, { gagnes, perdus }: FriendBalance) =>
  `${t('refonte.amis.bilanGagnes', { count: gagnes })}, ${t('refonte.amis.bilanPerdus', { count: perdus })}`;
