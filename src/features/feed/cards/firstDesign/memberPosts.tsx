import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatShortTimeAgo } from '#/core/format/ages';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES } from '#/design/tokens/layout';
import { originalPlayerId } from '#/features/feed/audio/FeedAudioProvider';
import { appuisSurLAuteur, ligneDuRepublieur } from '#/features/feed/cards/bodies/frame';
import type { EntreesDeCarte } from '#/features/feed/cards/cardProps';
import { CompositionImages } from '#/features/feed/cards/images/CompositionImages';
import { campDeLAuteur, joindreMeta } from '#/features/feed/cards/model/position';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { avatarDe } from '#/features/feed/cards/parts/avatarDe';
import { NoteDePublication } from '#/features/feed/cards/parts/NoteDePublication';
import { TexteDePublication } from '#/features/feed/cards/parts/TexteDePublication';
import { BoutonTraduire } from '#/features/feed/cards/translation/BoutonTraduire';
import type { Post } from '#/features/feed/post';
import { TexteR } from '#/ui/text/TexteR';
import { AVATAR_PUBLICATION, EnTetePublication } from './EnTetePublication';
import { FirstDesignFrame } from './FirstDesignFrame';

/** `shown` is the post itself, or the one that it reposts. */
function MemberPost({ shown, ...entrees }: EntreesDeCarte & { shown: Post }) {
  const { post, traduction, onPostPress, onEventPress } = entrees;
  const { author, content, event, imageUrl } = shown;
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonte();
  const isRepost = shown !== post;
  const side = joindreMeta([campDeLAuteur(shown), imageUrl ? null : event?.title]);

  return (
    <FirstDesignFrame {...entrees} testID={isRepost ? 'publication-republiee' : 'publication'}>
      <EnTetePublication
        {...appuisSurLAuteur(entrees, author.id)}
        {...(isRepost && ligneDuRepublieur(entrees, t))}
        avatar={avatarDe(author, AVATAR_PUBLICATION)}
        nom={author.username}
        onMenu={entrees.openMenu}
        quand={formatShortTimeAgo(shown.createdAt, t)}
      />
      {content ? (
        <TexteDePublication {...entrees} contenu={content} traduction={isRepost ? undefined : traduction} />
      ) : null}
      <View style={styles.side}>
        <Appui libelle={side} onPress={side ? onEventPress : undefined} role="link" style={styles.shrinks}>
          <TexteR couleur={texteSecondaire} numberOfLines={2} typo="metaGras">
            {side}
          </TexteR>
        </Appui>
        {traduction.offerte && !isRepost ? <BoutonTraduire traduction={traduction} /> : null}
      </View>
      {imageUrl ? (
        <CompositionImages
          eventImageUrl={event?.imageUrl}
          eventTitle={event?.title}
          imageHeight={shown.imageHeight}
          imageUrl={imageUrl}
          imageWidth={shown.imageWidth}
          libelleImage={t('refonte.fil.imageDe', { nom: author.username })}
          onEventPress={onEventPress}
          onImagePress={onPostPress}
        />
      ) : null}
      <NoteDePublication
        playerId={isRepost ? originalPlayerId(post.id) : post.id}
        post={shown}
        variant={isRepost ? 'compact' : 'default'}
      />
    </FirstDesignFrame>
  );
}

export const UserPost = (entrees: EntreesDeCarte) => <MemberPost {...entrees} shown={entrees.post} />;

export const RepostPost = (entrees: EntreesDeCarte) => (
  <MemberPost {...entrees} shown={entrees.post.originalPost ?? entrees.post} />
);

const styles = StyleSheet.create({
  side: { flexDirection: 'row', alignItems: 'center', marginTop: ESPACES.m },
  shrinks: { flexShrink: 1 },
});
