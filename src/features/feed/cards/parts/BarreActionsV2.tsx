import { memo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Action, RETRAIT_ACTION } from './Action';
import { useCoeur } from './useCoeur';

export interface BarreActionsProps {
  myReaction?: string | null;
  totalReactions: number;
  commentCount: number;
  repostCount?: number;
  isReposted?: boolean;
  isBookmarked?: boolean;
  aideRepublier?: string;
  onReact?: (emoji: string) => void;
  onComment?: () => void;
  onRepost?: () => void;
  onBookmark?: () => void;
  onShare?: () => void;
  gauche?: ReactNode;
}

export const avecNombre = (libelle: string, nombre: string) => (nombre ? `${libelle}, ${nombre}` : libelle);

export const BarreActionsV2 = memo(function BarreActionsV2(props: BarreActionsProps) {
  const { totalReactions, commentCount, repostCount, isReposted = false, isBookmarked = false, gauche } = props;
  const { onReact, onComment, onRepost, onBookmark, onShare } = props;
  const { t } = useTranslation();
  const aime = props.myReaction != null;
  const coeur = useCoeur(aime, onReact);

  return (
    <View style={styles.barre} testID="publication-actions">
      {gauche ? <View style={styles.gauche}>{gauche}</View> : null}
      {onReact ? (
        <Action
          actif={aime}
          animer={coeur.animer}
          icone="heart"
          libelle={avecNombre(
            t('feed.aimer'),
            totalReactions > 0 ? t('feed.reactionsCount', { count: totalReactions }) : '',
          )}
          nombre={totalReactions}
          onPress={coeur.presser}
          plein={aime}
          style={styles.comptee}
          testID="publication-coeur"
        />
      ) : null}
      {onComment ? (
        <Action
          icone="chatbubble-outline"
          libelle={avecNombre(
            t('feed.commenter'),
            commentCount > 0 ? t('feed.commentsCount', { count: commentCount }) : '',
          )}
          nombre={commentCount}
          onPress={onComment}
          style={styles.comptee}
          testID="publication-commentaires"
        />
      ) : null}
      <Action
        actif={isReposted}
        aide={props.aideRepublier}
        icone="repeat-ds"
        libelle={avecNombre(
          t(isReposted ? 'feed.unrepost' : 'feed.repost'),
          repostCount ? formatNombre(repostCount) : '',
        )}
        nombre={repostCount}
        onPress={onRepost}
        plein={isReposted}
        style={!gauche && styles.derniereAGauche}
        testID="publication-republier"
      />
      {onBookmark ? (
        <Action
          actif={isBookmarked}
          icone="bookmark"
          libelle={t(isBookmarked ? 'feed.saved' : 'feed.save')}
          onPress={onBookmark}
          plein={isBookmarked}
          testID="publication-signet"
        />
      ) : null}
      {onShare ? (
        <Action icone="share-outline" libelle={t('feed.share')} onPress={onShare} testID="publication-partager" />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  // The outer icons stand on the card's edges, not their touch areas.
  barre: { flexDirection: 'row', alignItems: 'center', marginHorizontal: -RETRAIT_ACTION, marginTop: ESPACES_V2.xs },
  gauche: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m, paddingLeft: RETRAIT_ACTION },
  // Room for two figures: a first like doesn't push its neighbours.
  comptee: { minWidth: 68 },
  derniereAGauche: { marginRight: 'auto' },
});
