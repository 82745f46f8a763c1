import { clamp01 } from '#/core/clamp01';
import { formatNombre } from '#/core/format/amounts';
import { masquerAdresse } from '#/core/format/masquerAdresse';
import { type NotificationPreferences, SWITCH_DEFAULTS } from '#/features/notifications/notificationPreferences';
import type { GamblingLimits, SelfExclusionState } from '#/features/responsible/gamblingRecords';
import { exclusionEnCours, limitePosee } from '#/features/responsible/gamblingRules';

// What the rows of the settings say of their page. Null means that it isn't known: the row then says nothing.

type Maybe<Value> = Value | null | undefined;

interface Renaming {
  canChangeUsername?: boolean;
  daysUntilUsernameChange?: number | null;
}

export const INTERRUPTEURS_NOTIFICATIONS = 7;

export const masquerEmail = masquerAdresse;

const keyIn =
  <const Key extends string>(keys: Record<string, Key>) =>
  (value: Maybe<string>) =>
    value && Object.hasOwn(keys, value) ? (keys[value] ?? null) : null;

export const cleEtatVersion = keyIn({
  uptodate: 'refonteV2.reglages.versionEtat.aJour',
  ready: 'refonteV2.reglages.versionEtat.prete',
  checking: 'refonteV2.reglages.versionEtat.recherche',
  downloading: 'refonteV2.reglages.versionEtat.telechargement',
  error: 'refonteV2.reglages.versionEtat.impossible',
});

export const cleSyntheseConfidentialite = keyIn({
  PUBLIC: 'refonte.parametres.confidentialitePublic',
  FRIENDS: 'refonte.parametres.confidentialiteAmis',
  PRIVATE: 'refonte.parametres.confidentialitePrive',
});

export const cleVisibilitePari = keyIn({
  PUBLIC: 'refonteV2.reglages.visibilite.public',
  FRIENDS: 'refonteV2.reglages.visibilite.amis',
  PRIVATE: 'refonteV2.reglages.visibilite.prive',
});

const wholeXP = (xp: number) => formatNombre(Math.max(0, Math.round(xp)));
export const ligneXP = (xp: number, target: number) => `${wholeXP(xp)} / ${wholeXP(target)} XP`;
export const partNiveau = (xp: number, target: number) => (target > 0 ? clamp01(xp / target) : 0);

/** 0 when the username can be changed now. */
function daysToWait(profile: Maybe<Renaming>) {
  if (typeof profile?.canChangeUsername !== 'boolean') return null;
  if (profile.canChangeUsername) return 0;
  const days = profile.daysUntilUsernameChange;
  return typeof days === 'number' && days > 0 ? Math.ceil(days) : null;
}

export function sousTitreCompte(profile: Maybe<Renaming>) {
  const count = daysToWait(profile);
  if (count === null) return { cle: 'refonte.parametres.compteNeutre' } as const;
  if (count === 0) return { cle: 'refonte.parametres.pseudoModifiable' } as const;
  return { cle: 'refonte.parametres.pseudoDans', count } as const;
}

export function delaiPseudo(profile: Maybe<Renaming>) {
  const count = daysToWait(profile);
  if (count === null) return null;
  if (count === 0) return { cle: 'refonteV2.reglages.compte.modifiableMaintenant' } as const;
  return { cle: 'refonteV2.reglages.compte.modifiableDans', count } as const;
}

export function valeurNotifications(isAllowed: boolean | null, preferences: Maybe<NotificationPreferences>) {
  if (isAllowed === false || (isAllowed && preferences?.pushEnabled === false)) return { cle: 'desactivees' } as const;
  if (!isAllowed || preferences?.pushEnabled !== true) return null;
  const fields = Object.keys(SWITCH_DEFAULTS) as (keyof typeof SWITCH_DEFAULTS)[];
  const actives = fields.filter((field) => (preferences[field] ?? SWITCH_DEFAULTS[field]) === true).length;
  return { cle: 'sur', actives, total: INTERRUPTEURS_NOTIFICATIONS } as const;
}

export const exclu = exclusionEnCours;

export function valeurJeu(
  limits: Maybe<GamblingLimits>,
  exclusion: Maybe<SelfExclusionState>,
  withDeposits: boolean,
  now: number,
) {
  if (exclu(exclusion, now)) {
    const isPause = exclusion?.kind === 'PAUSE';
    return { cle: isPause ? 'refonteV2.reglages.jeu.enPause' : 'refonteV2.reglages.jeu.autoExclusion' } as const;
  }
  if (!limits) return null;
  const count = [
    limitePosee(limits, 'maxBetAmount'),
    limitePosee(limits, 'dailyLossLimit'),
    withDeposits && limitePosee(limits, 'weeklyDepositLimit'),
  ].filter(Boolean).length;
  if (count === 0) return { cle: 'refonteV2.reglages.jeu.aucuneLimite' } as const;
  return { cle: 'refonteV2.reglages.jeu.limites', count } as const;
}
