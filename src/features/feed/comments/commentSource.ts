import type { InfiniteData } from '@tanstack/react-query';
import type { CommentPage } from '#/features/feed/feedItem';
import type { CommentSort } from '#/features/feed/post';
import type { PagedQuery } from '#/ui/lists/useNextPage';

export interface NewComment {
  content: string;
  parentId?: string;
}

/** Names the comments of a post or a klash. */
export const commentsOn = (id: string) => `comments:${id}`;

export const wordsOn = (id: string, content: string) => ({ [commentsOn(id)]: content });

/** Where a thread reads and writes: a post or a klash. The source tells the member of its failures itself. */
export interface CommentSource {
  query: PagedQuery & {
    data: InfiniteData<CommentPage> | undefined;
    isError: boolean;
    error: unknown;
    isFetchingNextPage: boolean;
    refetch: () => Promise<unknown>;
  };
  sort: CommentSort;
  setSort: (sort: CommentSort) => void;
  /** `onDone` is for the screen, and isn't called once that has gone. */
  add: (comment: NewComment, onDone: () => void) => void;
  isAdding: boolean;
  /** What it is about, by which the words of a comment that failed are kept. */
  subject: string;
  remove: (commentId: string) => void;
  /** `null` takes the member's reaction back. */
  react: (commentId: string, emoji: string | null) => void;
}
