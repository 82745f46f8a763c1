import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { REACTION_COEUR } from '#/core/messages/reactionSets';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { avecNombre } from '#/features/feed/cards/parts/BarreActionsV2';
import type { Comment } from '#/features/feed/post';
import { Icon } from '#/ui/icon/Icon';
import { EMOJI_FACE } from '#/ui/text/emojiFace';
import { TexteV2 } from '#/ui/text/TexteV2';
import { GEOMETRIE_COMMENTAIRE, STYLE_REACTION_POSEE } from './commentGeometry';
import { reactionAutreQueCoeur } from './commentRules';

const POUCE = '👎';
const HAUTEUR = GEOMETRIE_COMMENTAIRE.actions;
/** Close enough to be read as a pair. The touch areas go on into the gaps beside them. */
const HEART = 40;
const THUMB = 28;
const marge = (MESURES_V2.cible - HAUTEUR) / 2;
const HEART_SLOP = { top: marge, bottom: marge, left: MESURES_V2.cible - HEART };
const THUMB_SLOP = { top: marge, bottom: marge, right: MESURES_V2.cible - THUMB };

/** The heart, or the emoji that the member gave in its place, and the thumb. */
export function ReactionsDuCommentaire({ comment, onEmoji }: { comment: Comment; onEmoji: (emoji: string) => void }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { myReaction, reactionCount, author } = comment;
  const dislikes = myReaction === POUCE;
  const liking = dislikes ? null : myReaction;
  const posee = reactionAutreQueCoeur(myReaction);
  return (
    <>
      <Appui
        hitSlop={HEART_SLOP}
        libelle={avecNombre(
          `${t(liking ? 'feed.unlikeComment' : 'feed.likeComment')}, ${author.username}`,
          reactionCount ? t('feed.reactionsCount', { count: reactionCount }) : '',
        )}
        onPress={() => onEmoji(liking ?? REACTION_COEUR)}
        style={[styles.cell, styles.first]}
        testID="commentaire-coeur"
      >
        {posee ? (
          <TexteV2 style={[STYLE_REACTION_POSEE, EMOJI_FACE]}>{posee}</TexteV2>
        ) : (
          <Icon active={Boolean(liking)} color={liking ? p.texte : p.texteTertiaire} name="heart" size={18} />
        )}
        {reactionCount ? (
          <TexteV2 couleur={p.texteSecondaire} typo="meta">
            {reactionCount}
          </TexteV2>
        ) : null}
      </Appui>
      <Appui
        hitSlop={THUMB_SLOP}
        libelle={`${t(dislikes ? 'feed.removeDislikeComment' : 'feed.dislikeComment')}, ${author.username}`}
        onPress={() => onEmoji(POUCE)}
        style={styles.cell}
        testID="commentaire-pouce"
      >
        <Icon active={dislikes} color={dislikes ? p.texte : p.texteTertiaire} name="thumbs-down" size={18} />
      </Appui>
    </>
  );
}

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: ESPACES_V2.xs,
    minWidth: THUMB,
    minHeight: HAUTEUR,
  },
  // The hearts of all comments stand in one column, with a count or without.
  first: { marginLeft: 'auto', justifyContent: 'flex-start', minWidth: HEART },
});
