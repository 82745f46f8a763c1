import type { InfiniteData } from '@tanstack/react-query';
import type { CommentPage } from '#/features/feed/feedItem';
import type { CommentSort } from '#/features/feed/post';
import type { PagedQuery } from '#/ui/lists/useNextPage';

export interface NewComment {
  content: string;
  parentId?: string;
}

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
  add: (comment: NewComment) => Promise<unknown>;
  remove: (commentId: string) => Promise<unknown>;
  /** `null` takes the member's reaction back. */
  react: (commentId: string, emoji: string | null) => void;
}
