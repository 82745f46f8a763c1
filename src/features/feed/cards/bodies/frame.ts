import type { TFunction } from 'i18next';
import { StyleSheet } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import type { EntreesDeCarte } from '#/features/feed/cards/cardProps';

export const cadre = StyleSheet.create({
  carte: { paddingHorizontal: MESURES_V2.marge, paddingTop: ESPACES_V2.ml, paddingBottom: ESPACES_V2.xs },
});

/** A post's figures and actions, as either design's bar takes them. */
export function actionsDe(entrees: EntreesDeCarte) {
  const { post, isOwnPost, canRepost, handleRepost, onReact, onComment, onBookmark, onShare } = entrees;
  return {
    myReaction: post.reactions.myReaction,
    totalReactions: post.reactions.total,
    commentCount: post.commentCount ?? 0,
    repostCount: post.repostCount,
    isReposted: post.isReposted,
    isBookmarked: post.isBookmarked,
    onRepost: !isOwnPost && canRepost ? handleRepost : undefined,
    onReact,
    onComment,
    onBookmark,
    onShare,
  };
}

/** The presses on a member's name, as either design's header takes them. */
export const appuisSurLAuteur = ({ onUserPress, onUserPressIn }: EntreesDeCarte, memberId: string) => ({
  onAuteur: onUserPress && (() => onUserPress(memberId)),
  onAuteurPressIn: onUserPressIn && (() => onUserPressIn(memberId)),
});

export const ligneDuRepublieur = ({ post, isOwnPost, onUserPress }: EntreesDeCarte, t: TFunction) => ({
  republiePar: isOwnPost ? t('refonte.fil.tuAsRepublie') : t('refonte.fil.aRepublie', { nom: post.author.username }),
  onRepublieur: onUserPress && (() => onUserPress(post.author.id)),
});
