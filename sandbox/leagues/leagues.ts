import { perWorld } from '../base/feature.ts';

interface LeagueMessage {
  id: string;
  groupId: string;
  senderId: string;
  type: string;
  content: string;
  eventId?: string;
  wallBetId?: string;
  createdAt: string;
}

export interface League {
  id: string;
  name: string;
  emoji: string | null;
  /** The owner first. */
  memberIds: string[];
  messages: LeagueMessage[];
  /** By member: how many of the messages they have read, and since when they have muted it. */
  readCounts: Map<string, number>;
  mutedSince: Map<string, string>;
  updatedAt: string;
}

/** Nobody has a league at first. */
export const leaguesIn = perWorld(() => {
  const all: League[] = [];
  return {
    of: (memberId: string) => all.filter(({ memberIds }) => memberIds.includes(memberId)),
    add(name: string, memberIds: string[], emoji: string | null = null) {
      const updatedAt = new Date().toISOString();
      const league: League = {
        id: `league-${all.length + 1}`,
        name,
        emoji,
        memberIds,
        messages: [],
        readCounts: new Map(),
        mutedSince: new Map(),
        updatedAt,
      };
      all.push(league);
      return league;
    },
  };
});
