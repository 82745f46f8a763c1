import type { Event } from '#/features/events/event';
import type { Klash } from '#/features/wall/klash';

export type StatusType =
  | 'TEXT'
  | 'IMAGE'
  | 'AUDIO'
  | 'SONIC_STICKER'
  | 'BET_SHARE'
  | 'CHALLENGE_SHARE'
  | 'POST_SHARE'
  | 'EVENT_SHARE'
  | 'STATUS_RESHARE'
  | 'POLL'
  | 'WALLBET_SHARE'
  | 'FLEX';

export const STATUS_PRIVACIES = ['FRIENDS_AND_FOLLOWERS', 'FRIENDS'] as const;
export type StatusPrivacy = (typeof STATUS_PRIVACIES)[number];

export type StatusLifecycle = 'ACTIVE' | 'ARCHIVED' | 'SCHEDULED';

/** A muted author stays in the tray, apart from the others; a hidden one leaves it. */
export type StatusMuteMode = 'MUTED' | 'HIDDEN';

/** Where a chat lies: a reply to the status of somebody who is no friend arrives as a request. */
export type ConversationFolder = 'PRIMARY' | 'REQUESTS';

/** The heart stands twice: keyboards send it with and without its presentation selector. */
export const STATUS_REACTION_EMOJIS: readonly string[] = [
  '\u2764\uFE0F',
  '\u2764',
  '👎',
  '🔥',
  '💀',
  '🤡',
  '🧠',
  '💪',
  '😂',
];

export const estReactionDeStatut = (emoji: string) => STATUS_REACTION_EMOJIS.includes(emoji);

type Text = string | null;

export interface StatusAuthor {
  id: string;
  username: string;
  avatarUrl?: Text;
  avatarBlurhash?: Text;
}

export interface PollOutcome {
  code: string;
  label: string;
  votes: number;
}

export interface StatusPoll {
  /** Null while the member may not see the results. */
  votesA?: number | null;
  votesB?: number | null;
  myVote?: Text;
  /** Counts in place of the two above, unless it is empty. */
  byOutcome?: PollOutcome[] | null;
}

export interface StatusSonicSticker {
  id: string;
  visualUrl: string;
  thumbnailUrl?: Text;
  audioUrl?: Text;
  /** In seconds. */
  audioDuration: number;
  name?: Text;
}

interface Stake {
  issue: string;
  /** In hundredths. */
  amount: number;
  status?: Text;
}

export interface Status {
  id: string;
  type: StatusType;
  /** The text of a text status, the caption of the others. */
  content?: Text;
  author?: StatusAuthor;
  createdAt: string;
  viewCount?: number;
  isHidden?: boolean;
  backgroundPreset?: number | null;
  fontPreset?: number | null;
  imageUrl?: Text;
  imageBlurhash?: Text;
  audioUrl?: Text;
  /** In seconds. */
  audioDuration?: number | null;
  waveform?: number[] | null;
  transcription?: Text;
  sonicSticker?: StatusSonicSticker | null;
  poll?: StatusPoll | null;
  event?: Event | null;
  bet?: (Stake & { id: string }) | null;
  challenge?: Stake | null;
  wallBet?: Klash | null;
  feedPost?: {
    author?: { username?: Text } | null;
    content?: Text;
    imageUrl?: Text;
    imageWidth?: number | null;
    imageHeight?: number | null;
  } | null;
  /** Null once the reshared status is gone. */
  originalStatus?: Status | null;
}

/** What is kept of a status after its 24 hours. */
export interface StatusSnapshot {
  type: StatusType | (string & {});
  thumbUrl?: Text;
  backgroundPreset?: number | null;
  fontPreset?: number | null;
  caption?: Text;
  /** Stands in for a missing caption. */
  title?: Text;
  wallBetId?: Text;
}

export interface StatusTrayEntry {
  author: StatusAuthor;
  statusCount: number;
  unseenCount: number;
  muted?: boolean;
  latestAt: string;
  latestType?: StatusType;
  latestPreview?: StatusSnapshot | null;
  latestPreviewUrl?: Text;
}

export interface StatusTrayAnswer {
  myStatus?: StatusTrayEntry | null;
  entries: StatusTrayEntry[];
  hidden?: StatusTrayEntry[];
}

/** One of the member's own statuses of the last seven days; it is live until `expiresAt`. */
export interface StatusArchiveItem extends Omit<StatusPoll, 'myVote'> {
  id: string;
  type: StatusType;
  content?: Text;
  event?: { title?: Text } | null;
  createdAt: string;
  expiresAt: string;
  imageUrl?: Text;
  imageBlurhash?: Text;
  viewCount?: number;
  reactionCount?: number;
}

export interface StatusViewerRow {
  viewer: StatusAuthor;
  emoji?: Text;
}
