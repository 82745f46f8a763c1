import { type ComponentRef, memo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatShortTimeAgo } from '#/core/format/ages';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { avatarDe } from '#/features/feed/cards/parts/avatarDe';
import type { Comment } from '#/features/feed/post';
import { LinkifiedText } from '#/ui/links/LinkifiedText';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Pressable } from '#/ui/touch/Pressable';
import { CourbeReponse } from './CourbeReponse';
import { GEOMETRIE_COMMENTAIRE as G, REPLY_TRUNK } from './commentGeometry';
import { ReactionsDuCommentaire } from './ReactionsDuCommentaire';

const marge = (MESURES_V2.cible - G.entete) / 2;
const HEADER_SLOP = { top: marge, bottom: marge };

export type RowView = ComponentRef<typeof View> | null;

export interface CommentGestures {
  /** Absent where nobody can write. */
  onReply?: (comment: Comment) => void;
  onLongPress?: (comment: Comment, view: RowView) => void;
  onReact?: (commentId: string, myReaction: string | null, emoji: string) => void;
  onUserPress?: (userId: string) => void;
  onMentionPress?: (username: string) => void;
  onHashtagPress?: (tag: string) => void;
  onAvantLienInterne?: () => void;
}

interface Props extends CommentGestures {
  comment: Comment;
  maintenant: number;
  hasReplies?: boolean;
  isReply?: boolean;
  hasNextReply?: boolean;
  estSouleve?: boolean;
  /** The menu's copy: without lines and margins. */
  seul?: boolean;
}

export const RangeeCommentaireV2 = memo(function RangeeCommentaireV2(props: Props) {
  const { comment, hasReplies, isReply, hasNextReply, estSouleve, seul, onReply, onUserPress } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const stacked = useTexteTresGrand();
  const view = useRef<RowView>(null);
  const { author } = comment;
  const openAuthor = author.id && onUserPress ? () => onUserPress(author.id) : undefined;
  const openMenu = () => props.onLongPress?.(comment, view.current);
  const line = { backgroundColor: p.piste };

  return (
    <Pressable
      accessible={false}
      onLongPress={openMenu}
      ref={view}
      style={[styles.row, !seul && (isReply ? styles.reply : styles.comment), estSouleve && styles.hidden]}
      tabIndex={-1}
      testID={seul ? undefined : `commentaire-rangee-${comment.id}`}
    >
      {hasReplies ? <View style={[styles.trunk, line]} /> : null}
      {isReply && !seul ? <CourbeReponse encre={p.piste} /> : null}
      {hasNextReply ? <View style={[styles.trunk, REPLY_TRUNK, line]} /> : null}
      {/* The name beside it says and does the same. */}
      <Pressable
        accessible={false}
        aria-hidden
        hitSlop={(MESURES_V2.cible - G.avatar) / 2}
        onPress={openAuthor}
        tabIndex={-1}
      >
        {avatarDe({ ...author, id: author.id || author.username }, G.avatar)}
      </Pressable>
      <View style={styles.column}>
        <View style={[styles.header, stacked && styles.stacked]}>
          <Appui hitSlop={HEADER_SLOP} libelle={author.username} onPress={openAuthor} style={styles.name}>
            <TexteV2 numberOfLines={1} typo="corpsSerreGras">
              {author.username}
            </TexteV2>
          </Appui>
          {author.tier?.emoji ? (
            <TexteV2 scalable={false} style={[styles.badge, { backgroundColor: p.secondaire }]} typo="petit">
              {author.tier.emoji}
            </TexteV2>
          ) : null}
          <TexteV2 couleur={p.texteTertiaire} style={styles.date} typo="meta">
            {formatShortTimeAgo(comment.createdAt, t, props.maintenant)}
          </TexteV2>
        </View>
        <LinkifiedText
          accessibilityActions={[{ name: 'longpress', label: t('feed.menuCommentaire.ouvrir') }]}
          color={p.texte}
          linkColor={p.texte}
          onAccessibilityAction={openMenu}
          onAvantLienInterne={props.onAvantLienInterne}
          onHashtagPress={props.onHashtagPress}
          onMentionPress={props.onMentionPress}
          style={styleTexteV2('corps', p.sombre)}
          variant="body"
        >
          {comment.content}
        </LinkifiedText>
        <View style={styles.actions}>
          {onReply ? (
            <Appui
              hitSlop={(MESURES_V2.cible - G.actions) / 2}
              libelle={t('feed.replyTo', { username: author.username })}
              onPress={() => onReply(comment)}
              style={styles.actions}
              testID="commentaire-repondre"
            >
              <TexteV2 couleur={p.texteSecondaire} typo="metaFort">
                {t('feed.menuCommentaire.repondre')}
              </TexteV2>
            </Appui>
          ) : null}
          {/* Below the words, or a screen reader would offer to like what it hasn't read yet. */}
          <ReactionsDuCommentaire
            comment={comment}
            onEmoji={(emoji) => props.onReact?.(comment.id, comment.myReaction ?? null, emoji)}
          />
        </View>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: G.ecart, paddingHorizontal: G.rembourrage },
  comment: { marginTop: G.ecartCommentaires },
  reply: { marginTop: G.ecartReponse, marginLeft: G.retraitReponse },
  hidden: { opacity: 0 },
  trunk: { position: 'absolute', left: G.tronc, top: G.departTronc, bottom: 0, width: G.trait },
  column: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', columnGap: ESPACES_V2.s, minHeight: G.entete },
  stacked: { flexWrap: 'wrap' },
  name: { flexShrink: 1 },
  date: { flexShrink: 0 },
  badge: {
    width: 20,
    height: 20,
    paddingVertical: 2,
    lineHeight: 16,
    borderRadius: 10,
    overflow: 'hidden',
    textAlign: 'center',
  },
  actions: { flexDirection: 'row', alignItems: 'center', minHeight: G.actions },
});
