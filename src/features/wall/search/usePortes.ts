import { useDoor } from '#/core/navigation/doors';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import type { Post } from '#/features/feed/post';
import type { UserSearchResult } from '#/features/social/friends/userSearchResult';

/** Where the rows of the search lead. */
export function usePortes() {
  const hashtag = useDoor('Hashtag');
  const evenement = useDoor('EventDetail');
  const publication = useDoor('PostDetail');
  const profil = useOuvrirProfil();
  return {
    hashtag: (tag: string) => hashtag({ tag }),
    evenement: (eventId: string) => evenement({ eventId }),
    publication: (post: Post) => publication({ postId: post.id, post }),
    compte: ({ id }: UserSearchResult) => profil(id),
  };
}

export type Portes = ReturnType<typeof usePortes>;
