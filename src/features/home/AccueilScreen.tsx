import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { whenIdle } from '#/core/cache/whenIdle';
import { depuisQuand } from '#/core/format/ages';
import { useDoor } from '#/core/navigation/doors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { tabBarClearance } from '#/design/tokens/spacing';
import { useAuth } from '#/features/auth/useAuth';
import type { Event } from '#/features/events/event';
import { ListeIndisponible } from '#/features/events/list/ListeIndisponible';
import { usePariDeLaCarte } from '#/features/events/list/usePariDeLaCarte';
import { choisirUne } from '#/features/events/model/featured';
import { ouvertsAuxParis } from '#/features/events/model/openings';
import { useNotificationsContext } from '#/features/notifications/unreadCount';
import { BandeauMiseAJour } from '#/features/update/overTheAir/BandeauMiseAJour';
import { BandeauV2 } from '#/ui/bars/BandeauV2';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { useRegisterScrollToTop } from '#/ui/navBar/scrollToTop';
import { useScrollHeaderHide } from '#/ui/navBar/useScrollHeaderHide';
import { CarrouselUne } from './carousel/CarrouselUne';
import { relancerLaUne } from './carousel/turning';
import { useAccueilTempsReel } from './data/homeQueries';
import { type DonneesAccueil, useDonneesAccueil } from './data/useDonneesAccueil';
import { EnTeteAccueil, HAUTEUR_ENTETE_ACCUEIL } from './EnTeteAccueil';
import { SqueletteAccueil, SqueletteDeLaSuite } from './SqueletteAccueil';

/** Only the top of the page is part of the start. */
const Suite = withSuspense(
  lazyWithPreload(() => import('./SuiteDeLAccueil'), 'SuiteDeLAccueil'),
  <SqueletteDeLaSuite />,
);

/** True once the top of the page has been drawn. */
function useApresLaUne(chargement: boolean) {
  const [apres, setApres] = useState(false);
  useEffect(() => {
    if (!chargement) void whenIdle().then(() => setApres(true));
  }, [chargement]);
  return apres;
}

/** Says that the events didn't come, or that those shown are old. The other blocks stand on their own. */
function Panne({ donnees: { erreur, misAJourA }, onReessayer }: { donnees: DonneesAccueil; onReessayer: () => void }) {
  const { t } = useTranslation();
  const enLigne = useIsOnline();
  if (misAJourA === null)
    return erreur || !enLigne ? <ListeIndisponible enLigne={enLigne} onReessayer={onReessayer} /> : null;
  if (!erreur || !enLigne) return null;
  return (
    <View style={styles.bandeau}>
      <BandeauV2
        action={{ libelle: t('common.retry'), onPress: onReessayer }}
        icone="alert-circle-outline"
        texte={t('eventList.outdated', { heure: depuisQuand(misAJourA) })}
      />
    </View>
  );
}

function EnTete() {
  const { unreadCount } = useNotificationsContext();
  const onRecherche = useDoor('SearchScreen');
  const onBoutique = useDoor('ShopScreen');
  const onNotifications = useDoor('NotificationsScreen');
  return (
    <EnTeteAccueil
      nonLues={unreadCount}
      onBoutique={onBoutique}
      onNotifications={onNotifications}
      onRecherche={onRecherche}
    />
  );
}

export function AccueilScreen() {
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const { user } = useAuth();
  const actif = useAuPremierPlan();
  const maintenant = useMaintenantMinute(actif);
  const donnees = useDonneesAccueil(actif, user?.id, maintenant);
  useAccueilTempsReel(actif);
  const avecLaSuite = useApresLaUne(donnees.chargement);
  const { parier, feuille } = usePariDeLaCarte();
  const ouvrirLEvenement = useDoor('EventDetail');
  const { scrollHandler, headerStyle } = useScrollHeaderHide({ headerHeight: HAUTEUR_ENTETE_ACCUEIL });
  const defilant = useRef<ScrollViewInstance>(null);
  useRegisterScrollToTop('home', () => defilant.current?.scrollTo({ y: 0, animated: true }));
  const tirage = usePullToRefresh(() => {
    relancerLaUne();
    return donnees.rafraichir();
  });

  const commun = { maintenant, onOuvrir: ({ id }: Event) => ouvrirLEvenement({ eventId: id }), onParier: parier };
  // A result may have been pushed since they were read.
  const ouverts = (events: readonly Event[]) => ouvertsAuxParis(events, maintenant);
  const membre = user && { identifiant: user.id, pseudo: user.username ?? '', photoUrl: user.avatarUrl };
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="accueil-screen">
      <View style={styles.fenetre}>
        <Animated.View style={[styles.enTete, headerStyle]}>
          <EnTete />
        </Animated.View>
        {donnees.chargement ? (
          <View style={[styles.page, styles.sousLEnTete]}>
            <SqueletteAccueil />
          </View>
        ) : (
          <Animated.ScrollView
            contentContainerStyle={[
              styles.sousLEnTete,
              { paddingBottom: bottom + tabBarClearance.standard + ESPACES_V2.l },
            ]}
            onScroll={scrollHandler}
            ref={defilant}
            refreshControl={<TirerPourActualiser {...tirage} progressViewOffset={HAUTEUR_ENTETE_ACCUEIL} />}
            scrollEventThrottle={16}
            showsVerticalScrollIndicator={false}
            testID="accueil-page"
          >
            <BandeauMiseAJour style={styles.miseAJour} />
            <Panne donnees={donnees} onReessayer={tirage.onRefresh} />
            <CarrouselUne
              {...commun}
              {...choisirUne(ouverts(donnees.liste), ouverts(donnees.selection))}
              tendances={donnees.tendances}
            />
            {membre && avecLaSuite ? (
              <Suite {...commun} donnees={donnees} membre={membre} />
            ) : (
              membre && <SqueletteDeLaSuite />
            )}
          </Animated.ScrollView>
        )}
      </View>
      {feuille}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  fenetre: { flex: 1, overflow: 'hidden' },
  enTete: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  sousLEnTete: { paddingTop: HAUTEUR_ENTETE_ACCUEIL },
  miseAJour: { marginHorizontal: MESURES_V2.marge, marginBottom: ESPACES_V2.ml },
  bandeau: { paddingHorizontal: MESURES_V2.marge, paddingBottom: ESPACES_V2.m },
});
