import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { Event } from '#/features/events/event';
import { libelleIssueAdverse, resolveOutcome } from '#/features/events/eventOutcomes';
import { type ActionsDeKlash, actionDuKlash } from '#/features/wall/cards/actionDuKlash';
import { CarteKlashDuMurHabillee } from '#/features/wall/cards/CarteKlashDuMur';
import { campPris, HAUTEUR_SQUELETTE_KLASH } from '#/features/wall/cards/cardModel';
import type { Klash } from '#/features/wall/klash';
import { Remarque } from '#/features/wall/parts/Remarque';
import { evaluerEligibilite, messageIneligibleKey } from '#/features/wall/post/postingRules';
import { klashsDesPages, useEventWall, useWallRefresh } from '#/features/wall/queries/wallQueries';
import { usePartageKlash } from '#/features/wall/share/usePartageKlash';
import { useWallFlags } from '#/features/wall/wallFlags';
import { BandeauDEtat } from '#/ui/bars/BandeauDEtat';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { compteDesKlashs } from './compteDesKlashs';

interface WallTabContentProps {
  event: Event;
  maintenant: number;
  onRelever: (klash: Klash) => void;
}

/** The klashs of one event: its first page, laid out in the scroll of the event's screen. */
export const WallTabContent = memo(function WallTabContent(props: WallTabContentProps) {
  const { t } = useTranslation();
  const { canRead, canAccept } = useWallFlags();
  const { data, hasNextPage } = useEventWall(props.event.id);
  const { partager, feuille } = usePartageKlash();
  useWallRefresh();
  if (!canRead) return null;
  const count = compteDesKlashs(data?.pages, hasNextPage);
  return (
    <View>
      {count === null ? null : (
        <View style={styles.compte}>
          <Remarque testID="mur-compte" texte={t('wall.openCount', { count, countStr: String(count) })} />
        </View>
      )}
      {canAccept ? null : (
        <BandeauDEtat icone="information-circle-outline" testID="mur-lecture-seule" texte={t('wall.readOnlyNotice')} />
      )}
      <Corps {...props} onPartager={partager} />
      {feuille}
    </View>
  );
});

function Corps({ event, maintenant, onRelever, onPartager }: WallTabContentProps & Pick<ActionsDeKlash, 'onPartager'>) {
  const { t } = useTranslation();
  const { canAccept, canCreate } = useWallFlags();
  const mur = useEventWall(event.id);
  const { data, isError, isPending, isPaused, refetch } = mur;
  const ouvrir = useDoor('WallBetDetail');
  const klashs = klashsDesPages(data);
  if (klashs.length > 0) {
    const libelles = { relever: t('refonte.klash.relever'), partager: t('refonte.klash.partager') };
    const actions = { libelles, onRelever: canAccept ? onRelever : undefined, onPartager };
    return (
      <View style={styles.liste} testID="mur-liste">
        {/* In the page's larger letters the two sides would be cut, and they are what one stakes on. */}
        <EchelleOrdinaire>
          {klashs.map((klash) => (
            <CarteDuMur
              actions={actions}
              event={event}
              key={klash.id}
              klash={klash}
              maintenant={maintenant}
              ouvrir={ouvrir}
            />
          ))}
        </EchelleOrdinaire>
        <SuiteDuMur mur={mur} />
      </View>
    );
  }
  if (isError || isPaused) {
    const action = { libelle: t('common.retry'), onPress: () => void refetch() };
    return <EtatV2 action={action} compact phrase={t('wall.errorBody')} titre={t('wall.errorTitle')} type="erreur" />;
  }
  if (isPending) {
    return (
      <EnChargement style={styles.liste} testID="mur-chargement">
        <SqueletteV2 hauteur={HAUTEUR_SQUELETTE_KLASH} rayon={RAYONS_V2.carteKlash} />
        <SqueletteV2 hauteur={HAUTEUR_SQUELETTE_KLASH} rayon={RAYONS_V2.carteKlash} />
      </EnChargement>
    );
  }
  const { ok, motif } = evaluerEligibilite(event);
  const invitation = canCreate ? 'wall.emptyEventBody' : 'wall.emptyBody';
  const phrase = t(ok ? invitation : messageIneligibleKey(motif));
  return <EtatV2 compact icone="sword" phrase={phrase} titre={t('wall.emptyTitle')} type="vide" />;
}

/** The page scrolls as a whole: it has no end that would load the rest by itself. */
function SuiteDuMur({ mur }: { mur: ReturnType<typeof useEventWall> }) {
  const { t } = useTranslation();
  const { hasNextPage, isFetchingNextPage, isFetchNextPageError, fetchNextPage } = mur;
  if (!hasNextPage) return null;
  const echoue = isFetchNextPageError && !isFetchingNextPage;
  return (
    <>
      {echoue ? <Remarque centree erreur texte={t('wall.errorTitle')} /> : null}
      <BoutonV2
        chargement={isFetchingNextPage}
        libelle={t(echoue ? 'common.retry' : 'refonte.detail.voirPlus')}
        onPress={() => void fetchNextPage()}
        pleineLargeur
        taille="grand"
        testID="mur-voir-plus"
      />
    </>
  );
}

interface CarteDuMurProps {
  klash: Klash;
  event: Event;
  maintenant: number;
  actions: ActionsDeKlash;
  ouvrir: (params: { wallBetId: string }) => void;
}

const CarteDuMur = memo(function CarteDuMur({ klash: servi, event, maintenant, actions, ouvrir }: CarteDuMurProps) {
  const klash = campPris(servi) ? servi : { ...servi, outcomeLabel: resolveOutcome(event, servi.issue)?.label };
  return (
    <CarteKlashDuMurHabillee
      action={actionDuKlash(klash, actions)}
      campEnFace={libelleIssueAdverse(event, klash.issue)}
      klash={klash}
      maintenant={maintenant}
      onPress={() => ouvrir({ wallBetId: klash.id })}
    />
  );
});

const styles = StyleSheet.create({
  compte: { marginTop: ESPACES_V2.l, marginHorizontal: MESURES_V2.marge },
  liste: { gap: ESPACES_V2.l, marginTop: ESPACES_V2.l, marginHorizontal: MESURES_V2.marge },
});
