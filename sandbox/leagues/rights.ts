/*
 * Answers what a seat may do in its league and what its holder may see of others. `may` compares a
 * role with a policy, either fixed here or set by the league; `demand` turns a no into a refusal.
 */
import { Refusal } from '../base/refusal.ts';
import type { Bet, SandboxEvent } from '../base/types.ts';
import { type League, POLICIES, ROLES, type Seat } from './league.ts';

const FIXED = {
  edit: 'ADMINS',
  moderate: 'ADMINS',
  removeMember: 'ADMINS',
  changeRights: 'OWNER',
  changeRoles: 'OWNER',
  transfer: 'OWNER',
  delete: 'OWNER',
} as const;

export type Action = keyof typeof FIXED | 'invite' | 'challenge';

export function may({ settings }: League, { role }: Seat, action: Action) {
  const policies = { ...FIXED, invite: settings.invitePolicy, challenge: settings.eventCreationPolicy };
  // Relies on `ROLES` and `POLICIES` running in the same order, from the owner down: an admin
  // meets 'ADMINS' and 'MEMBERS', not 'OWNER'.
  return ROLES.indexOf(role) <= POLICIES.indexOf(policies[action]);
}

export const notAllowed = (details = {}) => new Refusal(403, 'Ton rôle dans la ligue ne le permet pas.', details);

export function demand(league: League, seat: Seat, action: Action) {
  if (may(league, seat, action)) return;
  const { invitePolicy, eventCreationPolicy } = league.settings;
  const details: Partial<Record<Action, object>> = {
    invite: { error: 'group_invite_forbidden', invitePolicy },
    challenge: { error: 'group_event_creation_forbidden', eventCreationPolicy },
    changeRights: { error: 'group_settings_owner_only' },
  };
  // Actions without details pass undefined, which the default turns into an empty object.
  throw notAllowed(details[action]);
}

/** What the league lets its members see of each other's bets on an event. */
export function shownOn({ settings: { betVisibility } }: League, { status }: SandboxEvent) {
  // 'AFTER_CLOSE' hides both name and amount while the event is 'OPEN', then shows both.
  const all = betVisibility === 'PUBLIC' || (betVisibility === 'AFTER_CLOSE' && status !== 'OPEN');
  return { name: all || betVisibility === 'AMOUNT_HIDDEN', amount: all };
}

/**
 * One's own bet is shown in full, even under 'ANONYMOUS'.
 */
export const shownOf = (league: League, event: SandboxEvent, bet: Bet, viewerId: string) =>
  bet.memberId === viewerId ? { name: true, amount: true } : shownOn(league, event);

/**
 * Whoever may moderate sees it whole, whatever the league chose for its members.
 */
export const rankingView = (league: League, seat: Seat) =>
  may(league, seat, 'moderate') ? 'ALL' : league.settings.leaderboardVisibility;
