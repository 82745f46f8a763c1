import { changedFields } from './changedFields';
import type { GroupRole } from './group';
import {
  GROUP_INVITE_POLICIES,
  type GroupPolicy,
  type LeaderboardVisibility,
  normaliserPolitiqueDefi,
  normaliserPolitiqueInvitation,
  normaliserVisibiliteClassement,
} from './policies';

// These only decide what a screen offers: the server has the last word.

export interface GroupRights {
  invitePolicy: GroupPolicy;
  eventCreationPolicy: GroupPolicy;
  leaderboardVisibility: LeaderboardVisibility;
}

type Role = GroupRole | null | undefined;

const ADMIS: Record<GroupPolicy, readonly Role[]> = {
  OWNER: ['OWNER'],
  ADMINS: ['OWNER', 'ADMIN'],
  MEMBERS: ['OWNER', 'ADMIN', 'MEMBER'],
};

export const droitsLus = (league?: Partial<Record<keyof GroupRights, unknown>> | null): GroupRights => ({
  invitePolicy: normaliserPolitiqueInvitation(league?.invitePolicy),
  eventCreationPolicy: normaliserPolitiqueDefi(league?.eventCreationPolicy),
  leaderboardVisibility: normaliserVisibiliteClassement(league?.leaderboardVisibility),
});

export const droitsModifies: (before: GroupRights, after: GroupRights) => Partial<GroupRights> = changedFields;

export const peutInviter = (policy: unknown, role: Role) => ADMIS[normaliserPolitiqueInvitation(policy)].includes(role);

export const peutLancerUnDefi = (policy: unknown, role: Role) => ADMIS[normaliserPolitiqueDefi(policy)].includes(role);

export const peutChangerLesDroits = (role: Role) => role === 'OWNER';

const largeur = (policy: unknown) => GROUP_INVITE_POLICIES.indexOf(normaliserPolitiqueInvitation(policy));

/** Fewer roles may invite than before. */
export const invitationDurcie = (before: unknown, after: unknown) => after != null && largeur(after) < largeur(before);

export const isManager = (role: Role) => ADMIS.ADMINS.includes(role);
