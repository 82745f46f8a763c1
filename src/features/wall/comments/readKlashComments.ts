import { fieldsOf, textOf } from '#/core/api/servedRows';
import { readComment, readList, readNextCursor } from '#/features/feed/api/answers';
import type { CommentPage } from '#/features/feed/feedItem';

/** An author without an id is masked: no picture, no tier and no real name, even if the server sent them. */
function withMasks(served: unknown): unknown {
  const comment = fieldsOf(served);
  const { id, displayName, username } = fieldsOf(comment.author);
  return {
    ...comment,
    author: textOf(id) ? comment.author : { id: '', username: textOf(displayName) ?? textOf(username) },
    replies: Array.isArray(comment.replies) ? comment.replies.map(withMasks) : [],
  };
}

export const readKlashComments = (body: unknown): CommentPage => ({
  comments: readList(body, 'comments', (served) => readComment(withMasks(served))),
  ...readNextCursor(body),
});
