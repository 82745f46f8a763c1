import { eachOnce } from '#/core/eachOnce';
import { REACTIONS_DE_LA_RANGEE_DE_COMMENTAIRE } from '#/core/messages/reactionSets';
import type { CommentPage } from '#/features/feed/feedItem';
import type { Comment } from '#/features/feed/post';

export const LONGEST_COMMENT = 280;

export const isSendable = (text: string) => text.trim() !== '' && text.length <= LONGEST_COMMENT;

/** A mask can't be mentioned. */
const mentionOf = (comment: Comment | null) => (comment?.author.id ? `@${comment.author.username} ` : '');

/** What is written, once it answers another comment, or none: the mention changes, the words stay. */
export function answering(text: string, before: Comment | null, now: Comment | null) {
  const former = mentionOf(before);
  const words = text.startsWith(former) ? text.slice(former.length) : text;
  const mention = mentionOf(now);
  const isTooLong = mention.length + words.length > LONGEST_COMMENT;
  return words.startsWith(mention) || isTooLong ? words : mention + words;
}

/** A reaction for which the row has no control of its own. */
export const reactionAutreQueCoeur = (emoji: string | null | undefined) =>
  emoji && !REACTIONS_DE_LA_RANGEE_DE_COMMENTAIRE.has(emoji) ? emoji : null;

export interface EtatDuCommentaire {
  estAMoi: boolean;
  peutSupprimer: boolean;
  peutRepondre: boolean;
  aDuTexte: boolean;
}

export type ActionDeCommentaire = 'repondre' | 'copier' | 'signaler' | 'supprimer';

export const ACTIONS_COMMENTAIRE_DESTRUCTIVES: ReadonlySet<ActionDeCommentaire> = new Set(['signaler', 'supprimer']);

export function actionsDuMenuCommentaire({ estAMoi, peutSupprimer, peutRepondre, aDuTexte }: EtatDuCommentaire) {
  const offered = { repondre: peutRepondre, copier: aDuTexte, signaler: !estAMoi, supprimer: peutSupprimer };
  return (Object.keys(offered) as ActionDeCommentaire[]).filter((action) => offered[action]);
}

export interface ThreadLine {
  comment: Comment;
  hasReplies: boolean;
  isReply: boolean;
  hasNextReply: boolean;
}

/** Each comment followed by its replies. One that has moved from a page to the next is shown once. */
export function threadLines(pages: readonly CommentPage[]): ThreadLine[] {
  return eachOnce(pages.flatMap(({ comments }) => comments)).flatMap((comment) => {
    const replies = comment.replies ?? [];
    return [
      { comment, hasReplies: replies.length > 0, isReply: false, hasNextReply: false },
      ...replies.map((reply, index) => ({
        comment: reply.parentId ? reply : { ...reply, parentId: comment.id },
        hasReplies: false,
        isReply: true,
        hasNextReply: index < replies.length - 1,
      })),
    ];
  });
}
