import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { REACTION_COEUR } from '#/core/messages/reactionSets';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES } from '#/design/tokens/layout';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { LienDeCarte } from '#/features/feed/cards/parts/LienDeCarte';
import { useMeilleurCommentaire } from '#/features/feed/cards/parts/useMeilleurCommentaire';
import { useReactToComment, useRemoveCommentReaction } from '#/features/feed/queries/commentMutations';
import { Icon } from '#/ui/icon/Icon';
import { TexteR } from '#/ui/text/TexteR';

const THUMBS_DOWN = '👎';
/** Splitting by it leaves the mentions at the odd places. */
const MENTION = /(@[\w.]+)/;

interface Props {
  postId: string;
  commentCount: number;
  onOpenComments: () => void;
}

function TopComment({ postId, commentCount, onOpenComments }: Props) {
  const { t } = useTranslation();
  const { texteTertiaire, vertTexte, erreur } = useRefonteV2();
  const comment = useMeilleurCommentaire(postId);
  const react = useReactToComment();
  const remove = useRemoveCommentReaction();
  if (!comment) return null;

  const { id: commentId, author, content, myReaction, reactionCount } = comment;
  const toggle = (emoji: string) =>
    myReaction === emoji ? remove.mutate({ commentId, postId }) : react.mutate({ commentId, emoji, postId });
  const liked = myReaction === REACTION_COEUR;
  const disliked = myReaction === THUMBS_DOWN;
  const heartInk = liked ? vertTexte : texteTertiaire;
  const viewAll = t('feed.comments_section.viewAll', { count: commentCount });

  return (
    <View testID="top-comments-preview">
      <View style={styles.row}>
        <Appui libelle={viewAll} onPress={onOpenComments} style={styles.text}>
          <TexteR couleur={texteTertiaire} numberOfLines={2}>
            <TexteR typo="corpsGras">{`${author.username} `}</TexteR>
            {content.split(MENTION).map((piece, place) =>
              place % 2 === 0 ? (
                piece
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: a name may come twice, and no piece keeps a state.
                <TexteR couleur={vertTexte} key={place} typo="corpsFort">
                  {piece}
                </TexteR>
              ),
            )}
          </TexteR>
        </Appui>
        <Appui
          hitSlop={ESPACES.m}
          libelle={t(liked ? 'feed.unlikeComment' : 'feed.likeComment')}
          onPress={() => toggle(REACTION_COEUR)}
          style={styles.reaction}
        >
          <Icon active={liked} color={heartInk} name="heart" size={16} />
          {reactionCount ? (
            <TexteR couleur={heartInk} typo="petitFort">
              {reactionCount}
            </TexteR>
          ) : null}
        </Appui>
        <Appui
          hitSlop={ESPACES.m}
          libelle={t(disliked ? 'feed.removeDislikeComment' : 'feed.dislikeComment')}
          onPress={() => toggle(THUMBS_DOWN)}
          style={styles.reaction}
        >
          <Icon active={disliked} color={disliked ? erreur : texteTertiaire} name="thumbs-down" size={16} />
        </Appui>
      </View>
      <LienDeCarte libelle={`${viewAll} →`} onPress={onOpenComments} />
    </View>
  );
}

export const TopCommentsPreview = memo(function TopCommentsPreview(props: Props) {
  return props.commentCount > 0 ? <TopComment {...props} /> : null;
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: ESPACES.l },
  text: { flex: 1 },
  reaction: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.xs, minHeight: 24 },
});
