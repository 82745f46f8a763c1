import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { getEventDisplayMeta } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import type { EntreesDeCarte } from '#/features/feed/cards/cardProps';
import {
  campPublie,
  etatDesParis,
  etiquetteDePosition,
  percheDe,
  sousTitreAuteur,
} from '#/features/feed/cards/model/position';
import { PositionEvenementV2 } from '#/features/feed/cards/outcomes/PositionEvenementV2';
import { useIssuesDuPost } from '#/features/feed/cards/outcomes/useIssuesDuPost';
import { avatarDe } from '#/features/feed/cards/parts/avatarDe';
import { CitationV2 } from '#/features/feed/cards/parts/CitationV2';
import {
  AVATAR_PUBLICATION_V2,
  EnTetePublicationV2,
  PLACE_DE_L_AVATAR,
} from '#/features/feed/cards/parts/EnTetePublicationV2';
import { ImageDePublication } from '#/features/feed/cards/parts/ImageDePublication';
import { LienDeCarte } from '#/features/feed/cards/parts/LienDeCarte';
import { NoteDePublication } from '#/features/feed/cards/parts/NoteDePublication';
import { PublishingOverlay } from '#/features/feed/cards/parts/PublishingOverlay';
import { TexteDePublication } from '#/features/feed/cards/parts/TexteDePublication';
import { FeuillesDePublication } from '#/features/feed/cards/sheets/FeuillesDePublication';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { appuisSurLAuteur, cadre } from './frame';
import { PiedDePublication } from './PiedDePublication';

function Position({ event, post, maintenant, isOwnPost, onEventPress, onParier }: EntreesDeCarte & { event: Event }) {
  const { t } = useTranslation();
  const { issues, couleurs } = useIssuesDuPost(event);
  const { ouverts, echeance, fin } = etatDesParis(event, maintenant, t);
  const camp = campPublie(post);
  return (
    <PositionEvenementV2
      auteur={percheDe(post.author)}
      campAuteur={camp}
      // One line has no room for a position, a category and a countdown.
      categorie={fin ?? (camp ? null : getEventDisplayMeta(event, t).label)}
      couleurs={couleurs}
      echeance={echeance}
      etiquette={camp && etiquetteDePosition(post, t, isOwnPost)}
      imageUrl={event.imageUrl}
      issues={issues}
      onOuvrir={onEventPress}
      onParier={ouverts && onParier ? (code) => onParier(event.id, code) : undefined}
      testID="publication-position"
      titre={event.title}
    />
  );
}

/** A member's prediction or bet. */
export function PublicationMurV2(entrees: EntreesDeCarte) {
  const { post, traduction, isOwnPost, isFollowingAuthor, onFollowAuthor } = entrees;
  const { author, content, event } = post;
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const aSuivre = onFollowAuthor && !isFollowingAuthor && !isOwnPost;

  return (
    <>
      <View style={[cadre.carte, { backgroundColor: page }]} testID={entrees.testID ?? 'publication'}>
        {post.__isPending ? <PublishingOverlay /> : null}
        <EnTetePublicationV2
          {...appuisSurLAuteur(entrees, author.id)}
          avatar={avatarDe(author, AVATAR_PUBLICATION_V2, PLACE_DE_L_AVATAR)}
          droite={
            aSuivre ? (
              <BoutonV2 libelle={t('refonte.fil.suivre')} onPress={onFollowAuthor} taille="petit" variante="neutre" />
            ) : null
          }
          nom={author.username}
          onMenu={entrees.openMenu}
          sousTitre={sousTitreAuteur(author, post.createdAt, t, entrees.maintenant)}
        />
        {content ? <TexteDePublication {...entrees} contenu={content} /> : null}
        {content && traduction.offerte && traduction.traduit === null ? (
          <LienDeCarte
            libelle={t(traduction.enCours ? 'feed.translating' : 'feed.translate')}
            onPress={traduction.traduire}
            testID="bouton-traduire"
          />
        ) : null}
        <ImageDePublication post={post} />
        <NoteDePublication playerId={post.id} post={post} />
        {post.originalPost ? <CitationV2 {...entrees} /> : null}
        {event ? <Position {...entrees} event={event} /> : null}
        <PiedDePublication {...entrees} />
      </View>
      <FeuillesDePublication {...entrees} />
    </>
  );
}
