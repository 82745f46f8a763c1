export type TypeDeMessage = 'TEXT' | 'STICKER' | 'SONIC_STICKER' | 'SYSTEM';

/** A send that waits for the connection. */
export interface EnvoiEnAttente {
  localId: string;
  stickerId?: string | undefined;
  sonicStickerId?: string | undefined;
  replyToId?: string | undefined;
  /** Time of the last message that was known then, of its author if there is one: only a later one can be this. */
  apres?: string | undefined;
  /** It was sent, and nobody knows whether it got there. */
  incertain?: boolean;
}

/** One item of an event's live chat: what a member said, or a line that the app makes of what happens. */
export interface EventChatMessage {
  id: string;
  /** The emoji of a sticker; the bettor's name on a line about a bet. */
  content: string | null;
  type: TypeDeMessage;
  stickerId?: string | undefined;
  sonicStickerId?: string | undefined;
  user: { id: string; username: string; avatarUrl?: string | null };
  /** Code of the outcome that the sender backs. */
  userIssue: string | null;
  reactions: readonly { emoji: string; count: number }[];
  replyTo: {
    id: string;
    content: string | null;
    isDeleted?: boolean;
  } | null;
  createdAt: string;
  isDeleted?: boolean;
  _enAttente?: EnvoiEnAttente;
  _tickerData?: { username: string; issue: string };
  _milestoneData?: { type: string; value: number };
}

export const ZUV_STICKERS = [
  { id: 'bet_fire', emoji: '🔥' },
  { id: 'bet_money', emoji: '💰' },
  { id: 'bet_rocket', emoji: '🚀' },
  { id: 'bet_target', emoji: '🎯' },
  { id: 'bet_dice', emoji: '🎲' },
  { id: 'bet_trophy', emoji: '🏆' },
  { id: 'sport_flex', emoji: '💪' },
  { id: 'sport_crown', emoji: '👑' },
  { id: 'sport_clap', emoji: '👏' },
  { id: 'emo_laugh', emoji: '😂' },
  { id: 'emo_shock', emoji: '😱' },
  { id: 'zuv_gg', emoji: '🤝' },
] as const;
