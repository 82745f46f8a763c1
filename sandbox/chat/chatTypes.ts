import type { Challenge } from '../challenges/challenges.ts';

/** What a member says; the server adds the rest. */
export type Said = {
  type?: string;
  content: string;
  replyToId?: string;
  /** The name of a picture, see `pictures/`. */
  picture?: string;
  /** `medium` names its file, `words` are what a transcription finds. */
  voice?: { medium: string; duration: number; waveform: number[]; words?: string };
  sonicStickerId?: string;
  eventId?: string;
  wallBetId?: string;
  challenge?: Challenge;
  status?: { id: string; type: string; caption?: string; backgroundPreset?: number; picture?: string };
  /** The members who reacted, by emoji. */
  reactions?: Record<string, string[]>;
  isDeleted?: boolean;
};

export type ChatMessage = Said & {
  id: string;
  senderId: string;
  at: number;
  deliveredAt?: number;
  readAt?: number;
  transcription?: string;
  starredBy: Set<string>;
  hiddenFrom: Set<string>;
};

export type Conversation = {
  id: string;
  memberIds: [string, string];
  /** Oldest first, no two of the same time. */
  messages: ChatMessage[];
  createdAt: number;
  /** For whom it is a request, until they accept it or answer. */
  requestTo?: string;
  pinnedMessageId?: string;
  mutedBy: Set<string>;
  hiddenBy: Set<string>;
  pinnedBy: Set<string>;
};

export const otherIn = ({ memberIds: [one, other] }: Conversation, memberId: string) =>
  one === memberId ? other : one;

export const shownTo = ({ messages }: Conversation, memberId: string) =>
  messages.filter(({ hiddenFrom }) => !hiddenFrom.has(memberId));

export const unreadBy = ({ messages }: Conversation, memberId: string) =>
  messages.filter(({ senderId, readAt }) => senderId !== memberId && !readAt);

export const lastNewsOf = ({ messages, createdAt }: Conversation) => messages.at(-1)?.at ?? createdAt;

/** Answers whether it is in the set now. */
export const toggle = (set: Set<string>, id: string) => !set.delete(id) && Boolean(set.add(id));
