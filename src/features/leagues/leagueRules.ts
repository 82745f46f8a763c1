import { instantDe, JOUR } from '#/core/format/dates';
import { EMOJIS_DE_LIGUE_PROPOSES } from '#/core/messages/reactionSets';
import { MAX_BET_AMOUNT, MIN_BET_AMOUNT } from '#/features/betting/rules/stakes';
import type { Group } from './group';
import type { GroupInvitation } from './invitations';

export const LIGUE_NOM_MIN = 3;
export const LIGUE_NOM_MAX = 30;
export const LIGUE_DESCRIPTION_MAX = 140;
export const LIGUE_TAILLES = [10, 20, 50, 100] as const;
export const LIGUES_PAR_JOUEUR_MAX = 10;
export const MISE_PLANCHER_ZUV = Math.trunc(MIN_BET_AMOUNT / 100);
export const MISE_PLAFOND_ZUV = Math.trunc(MAX_BET_AMOUNT / 100);

export const EMOJIS_PROPOSES = EMOJIS_DE_LIGUE_PROPOSES;

export const LIGUES_PUBLIQUES_SERVIES: boolean = false;
export const CLASSEMENT_PAR_VICTOIRES_DANS_LES_REGLAGES: boolean = false;

/** In whole ZUV. */
export interface StakeRuleBounds {
  minZuv: number;
  maxZuv: number;
}

/** In hundredths of a ZUV; none for no bound. */
type Bound = number | null | undefined;

/** Neither rule can be set past the other. */
export function bornesDeLaRegle(rule: 'min' | 'max', minimum: Bound, maximum: Bound): StakeRuleBounds {
  if (rule === 'min') {
    const maxZuv = maximum == null ? MISE_PLAFOND_ZUV : Math.max(MISE_PLANCHER_ZUV, Math.floor(maximum / 100));
    return { minZuv: MISE_PLANCHER_ZUV, maxZuv };
  }
  const lowest = Math.max(MISE_PLANCHER_ZUV, Math.ceil((minimum ?? 0) / 100));
  return { minZuv: Math.min(lowest, MISE_PLAFOND_ZUV), maxZuv: MISE_PLAFOND_ZUV };
}

export const miseDOuverture = (current: Bound, { minZuv, maxZuv }: StakeRuleBounds) =>
  current == null ? minZuv : Math.min(maxZuv, Math.max(minZuv, Math.round(current / 100)));

export const tailleAccessible = (cap: number, memberCount: number | null | undefined) =>
  memberCount == null || cap >= memberCount;

export function invitationsATraiter(
  invitations: readonly GroupInvitation[] | null | undefined,
  leagues: readonly Pick<Group, 'id'>[] | null | undefined,
  myId: string | undefined,
) {
  const joined = new Set(leagues?.map(({ id }) => id));
  return (invitations ?? []).filter(({ groupId, invitedBy, invitedUserId }) => {
    const invited = invitedUserId ?? myId;
    return !(invited && invitedBy.id === invited) && !joined.has(groupId);
  });
}

export function ageEnJours(iso: string, now: number) {
  const then = instantDe(iso);
  return then === null ? null : Math.max(0, Math.floor((now - then) / JOUR));
}

/** Null while it is not known. */
export const estPrivee = (privacy: string | null | undefined) => (privacy ? privacy === 'PRIVATE' : null);

export function emojisAffiches(current?: string | null): readonly string[] {
  return current && !EMOJIS_PROPOSES.includes(current) ? [current, ...EMOJIS_PROPOSES.slice(0, -1)] : EMOJIS_PROPOSES;
}

/** The first characters of the first two words. */
export const initialesDeLigue = (name: string) =>
  name
    .trim()
    .split(/\s+/, 2)
    .map(([first = '']) => first.toUpperCase())
    .join('');
