import type { Event } from '#/features/events/event';

/** An event with what the feed knows of it. */
export interface FeedEvent extends Event {
  eventRepostCount?: number;
  /** The member's own prediction post on it. */
  myPronosticPostId?: string | null;
  myPronosticHidden?: boolean;
}

export interface PostAuthor {
  id: string;
  username: string;
  avatarUrl?: string | null;
  /** As a predictor: a post tells its name, a comment may tell its emoji. */
  tier?: { name?: string; emoji?: string } | null;
}

export interface PostReactions {
  total: number;
  emojis: Record<string, number>;
  /** A member gives one emoji at the most. */
  myReaction: string | null;
}

export interface Post {
  /** Begins with "temp-" while it is being published, with "hot-" when it is made of an event. */
  id: string;
  type: 'PRONOSTIC' | 'BET_HIGHLIGHT' | 'HOT_EVENT' | 'REPOST';
  content: string | null;
  lang?: string;
  createdAt?: string;
  author: PostAuthor;
  event: FeedEvent | null;
  /** An outcome's code. */
  predictedIssue: string | null;
  /** `amount` is in hundredths of a ZUV; absent when the server gives none that can be read. */
  bet: { id: string; issue: string; amount?: number | undefined; audience?: string } | null;
  trendingScore?: number | null;
  reactions: PostReactions;
  commentCount: number;
  repostCount: number;
  viewCount?: number;
  isBookmarked: boolean;
  isReposted: boolean;
  audioUrl?: string | null;
  /** Whole seconds. */
  audioDuration?: number | null;
  /** Amplitudes between 0 and 1. */
  waveform?: number[] | null;
  imageUrl?: string | null;
  imageWidth?: number | null;
  imageHeight?: number | null;
  originalPost?: Post | null;
  /** Shown before the server has taken it. */
  __isPending?: boolean;
}

export interface Comment {
  id: string;
  content: string;
  author: PostAuthor;
  createdAt?: string;
  /** `null` unless it is a reply; replies have none of their own. */
  parentId: string | null;
  replies?: Comment[];
  reactionCount?: number;
  myReaction?: string | null;
}

export type CommentSort = 'recent' | 'top';

/** What is saved or hidden: a post, or an event. */
export type FeedTarget = { postId: string; eventId?: undefined } | { eventId: string; postId?: undefined };

/** A hot event is saved and hidden as its event. */
export const targetOfPost = ({ id, type, event }: Post): FeedTarget =>
  type === 'HOT_EVENT' && event?.id ? { eventId: event.id } : { postId: id };

export const isPostOf = ({ type, author }: Post, memberId: string | undefined) =>
  type !== 'HOT_EVENT' && memberId !== undefined && author?.id === memberId;
