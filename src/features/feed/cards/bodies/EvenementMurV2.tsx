import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { cloudinaryPresets } from '#/design/images/cdn';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { getEventDisplayMeta } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import type { EntreesDeCarte } from '#/features/feed/cards/cardProps';
import { participantsDuFil } from '#/features/feed/cards/model/issuesDuFil';
import { etatDesParis, joindreLecture } from '#/features/feed/cards/model/position';
import { perchesDe, useParieursEnCache } from '#/features/feed/cards/model/useParieursEnCache';
import { BullesDuMur } from '#/features/feed/cards/outcomes/BullesDuMur';
import { useIssuesDuPost } from '#/features/feed/cards/outcomes/useIssuesDuPost';
import { Appui, DELAI_COURT } from '#/features/feed/cards/parts/Appui';
import { BarreActionsV2 } from '#/features/feed/cards/parts/BarreActionsV2';
import { BullePronostiquer } from '#/features/feed/cards/parts/BullePronostiquer';
import { EnTetePublicationV2 } from '#/features/feed/cards/parts/EnTetePublicationV2';
import { BadgeCertifie, TuileZebrolan } from '#/features/feed/cards/parts/marque';
import { FeuillesDePublication } from '#/features/feed/cards/sheets/FeuillesDePublication';
import { PileAvatars } from '#/ui/avatars/PileAvatars';
import { MentionFinEvenement, PastilleEcheanceMur } from '#/ui/controls/PastilleEcheanceMur';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { TexteV2 } from '#/ui/text/TexteV2';
import { actionsDe, cadre } from './frame';

/** Only the member's friends are known by their side: other bettors stand under the outcomes. */
function amisParCamp({ friendsWhoBet }: Event) {
  const amis = friendsWhoBet?.friends ?? [];
  const camps = amis.flatMap(({ issue }) => issue ?? []);
  return new Map(camps.map((camp) => [camp, perchesDe(amis.filter(({ issue }) => issue === camp))]));
}

function Parieurs({ event, count }: { event: Event; count: number }) {
  const { t } = useTranslation();
  const { page, texteTertiaire } = useRefonteV2();
  const enCache = useParieursEnCache(event.id);
  const joueurs = enCache.length > 0 ? enCache : perchesDe(event.recentBettors);
  return (
    <>
      {joueurs.length > 0 ? (
        <PileAvatars anneau={page} initialeMin={TAILLE_MIN_V2} joueurs={joueurs} maximum={2} taille={22} />
      ) : null}
      <TexteV2 couleur={texteTertiaire} numberOfLines={2} style={styles.retrecit} typo="meta">
        {t('refonte.fil.participants', { count, nombre: formatNombre(count) })}
      </TexteV2>
    </>
  );
}

/** An event that the feed puts forward, as if the app had posted it. */
export function EvenementMurV2(entrees: EntreesDeCarte) {
  const { post, maintenant, onEventPress, onParier } = entrees;
  const { event } = post;
  const { t } = useTranslation();
  const { page, secondaire } = useRefonteV2();
  const { issues, couleurs } = useIssuesDuPost(event);
  if (!event) return null;

  const { title, imageUrl } = event;
  const { ouverts, echeance, fin } = etatDesParis(event, maintenant, t);
  const participants = participantsDuFil(event);
  const mention = fin ? <MentionFinEvenement texte={fin} /> : null;

  return (
    <>
      <View style={[cadre.carte, { backgroundColor: page }]} testID={entrees.testID ?? 'publication-evenement'}>
        <EnTetePublicationV2
          apresNom={<BadgeCertifie />}
          avatar={<TuileZebrolan />}
          nom={t('refonte.fil.zebrolan')}
          onMenu={entrees.openMenu}
          sousTitre={getEventDisplayMeta(event, t).label}
        />
        <View style={styles.evenement}>
          <Appui
            delai={DELAI_COURT}
            libelle={joindreLecture([title, echeance?.lecteur, fin])}
            onPress={onEventPress}
            role="link"
            style={styles.question}
          >
            <TexteV2 typo="titreDialogue">{title}</TexteV2>
            {echeance ? <PastilleEcheanceMur echeance={echeance} nue /> : mention}
            {imageUrl ? (
              <OptimizedImage
                blurhash={SANS_FLOU}
                borderRadius={RAYONS_V2.vignette}
                style={[styles.photo, { backgroundColor: secondaire }]}
                uri={cloudinaryPresets.eventCardLandscapeWide(imageUrl)}
              />
            ) : null}
          </Appui>
          {ouverts && onEventPress ? (
            <BullePronostiquer onPress={onEventPress} style={imageUrl ? styles.surLaPhoto : null} titre={title} />
          ) : null}
        </View>
        <BullesDuMur
          anneau={page}
          couleurs={couleurs}
          issues={issues}
          joueurs={amisParCamp(event)}
          onChoisir={ouverts && onParier ? (code) => onParier(event.id, code) : undefined}
          onVoirTout={onEventPress}
        />
        <BarreActionsV2
          {...actionsDe(entrees)}
          gauche={participants > 0 ? <Parieurs count={participants} event={event} /> : null}
        />
      </View>
      <FeuillesDePublication {...entrees} />
    </>
  );
}

const styles = StyleSheet.create({
  evenement: { marginTop: ESPACES_V2.m },
  question: { gap: ESPACES_V2.micro },
  photo: { width: '100%', aspectRatio: 16 / 9, marginTop: ESPACES_V2.m },
  surLaPhoto: { position: 'absolute', right: ESPACES_V2.ml, bottom: ESPACES_V2.ml },
  retrecit: { flexShrink: 1 },
});
