import { perWorld } from '../base/feature.ts';
import type { Bet, SandboxEvent } from '../base/types.ts';
import { seedFeed } from './seedFeed.ts';

/** The emoji of each member who reacted. */
export type Reactions = Map<string, string>;

export type SandboxComment = {
  id: string;
  authorId: string;
  content: string;
  createdAt: number;
  parentId: string | null;
  reactions: Reactions;
};

export type Draft = {
  authorId: string;
  event: SandboxEvent;
  issue: string;
  createdAt: number;
  /** By language, first the one in which it was written. */
  texts: Record<string, string>;
  bet?: Bet;
  quoted?: SandboxPost;
  image?: { picture: string; width: number | null; height: number | null };
  sound?: { medium: string; duration: number; waveform: number[] };
};

export type SandboxPost = Draft & {
  id: string;
  reactions: Reactions;
  reposters: Set<string>;
  comments: SandboxComment[];
  views: number;
  /** Sent through the API, not made up by the sandbox. */
  isAPersons?: boolean;
};

export type Feed = {
  /** Newest first, no two at the same moment: the moment is the cursor. */
  posts: SandboxPost[];
  /** Events that the house has put into the feed. */
  hot: { event: SandboxEvent; createdAt: number }[];
};

export const feedIn = perWorld(seedFeed);
