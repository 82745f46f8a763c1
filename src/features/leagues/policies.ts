/** Strictest first. */
export const GROUP_INVITE_POLICIES = ['OWNER', 'ADMINS', 'MEMBERS'] as const;
export const GROUP_EVENT_CREATION_POLICIES = GROUP_INVITE_POLICIES;

/** Who in a league may do a thing. */
export type GroupPolicy = (typeof GROUP_INVITE_POLICIES)[number];

export const DEFAULT_GROUP_INVITE_POLICY: GroupPolicy = 'ADMINS';
export const DEFAULT_GROUP_EVENT_CREATION_POLICY: GroupPolicy = 'MEMBERS';

export const normaliserPolitiqueInvitation = (value: unknown) =>
  GROUP_INVITE_POLICIES.find((policy) => policy === value) ?? DEFAULT_GROUP_INVITE_POLICY;

export const normaliserPolitiqueDefi = (value: unknown) =>
  GROUP_EVENT_CREATION_POLICIES.find((policy) => policy === value) ?? DEFAULT_GROUP_EVENT_CREATION_POLICY;

export const GROUP_LEADERBOARD_VISIBILITIES = ['ALL', 'TOP_3', 'HIDDEN'] as const;
export type LeaderboardVisibility = (typeof GROUP_LEADERBOARD_VISIBILITIES)[number];
export const DEFAULT_GROUP_LEADERBOARD_VISIBILITY: LeaderboardVisibility = 'ALL';

export const normaliserVisibiliteClassement = (value: unknown) =>
  GROUP_LEADERBOARD_VISIBILITIES.find((visibility) => visibility === value) ?? DEFAULT_GROUP_LEADERBOARD_VISIBILITY;
