/*
 * Holds one world's leagues in a set and creates their seats and messages. `add` founds a league
 * through `seat`, and `write` keeps message times rising, on which unread counts and sorting rest.
 */
import { createRandom } from '../base/random.ts';
import type { World } from '../base/world.ts';
import {
  type League,
  type LeagueMessage,
  type LeagueSaid,
  lastNewsOf,
  type Role,
  type Settings,
  seatOf,
} from './league.ts';

/**
 * `add` copies this shallowly, so leagues share the two empty lists: replace them, never push into
 * them.
 */
const AT_FIRST: Omit<Settings, 'name'> = {
  description: '',
  emoji: null,
  privacy: 'PRIVATE',
  maxMembers: 20,
  chatWallpaper: 'default',
  minBetAmount: null,
  maxBetAmount: null,
  allowedThematics: [],
  allowedCategories: [],
  requireApproval: false,
  betVisibility: 'PUBLIC',
  invitePolicy: 'ADMINS',
  eventCreationPolicy: 'MEMBERS',
  leaderboardVisibility: 'ALL',
};

/** Keeps the leagues, and tells nobody. */
export function createLeagueStore({ clock }: World) {
  const random = createRandom(21);
  const all = new Set<League>();

  function seat(league: League, memberId: string, role: Role = 'MEMBER') {
    // A fresh object for each seat, since a member's preferences are later changed in place.
    const alerts = { messages: true, bets: true, results: true };
    // What was said before someone joins counts as read; in a silent league, `readAt` starts at 0.
    league.seats.push({ memberId, role, readAt: league.messages.at(-1)?.at ?? 0, alerts });
  }

  /** The first member owns it. */
  function add(name: string, memberIds: string[], settings: Partial<Settings> = {}) {
    const league: League = {
      id: random.id(),
      settings: { ...AT_FIRST, name, ...settings },
      seats: [],
      messages: [],
      bets: [],
      invitations: [],
      applicants: new Set(),
      createdAt: clock.now(),
    };
    for (const [place, memberId] of memberIds.entries()) seat(league, memberId, place === 0 ? 'OWNER' : 'MEMBER');
    all.add(league);
    return league;
  }

  function write(league: League, senderId: string, said: LeagueSaid, at = clock.now()) {
    // Strictly after the latest news, even for an equal or earlier `at`: with news at 1000, a
    // message for 1000 or 400 is stored at 1001.
    const after = Math.max(at, lastNewsOf(league) + 1);
    const message: LeagueMessage = { ...said, id: random.id(), senderId, at: after, starredBy: new Set() };
    league.messages.push(message);
    return message;
  }

  /** Those with the latest news first. */
  const of = (memberId: string) =>
    [...all].filter((league) => seatOf(league, memberId)).sort((one, other) => lastNewsOf(other) - lastNewsOf(one));

  // `random.id` is handed over detached, so it has to work without `this`.
  return { all, of, add, seat, write, newId: random.id };
}

export type LeagueStore = ReturnType<typeof createLeagueStore>;
