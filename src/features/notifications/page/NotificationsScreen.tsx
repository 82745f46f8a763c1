import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDoor } from '#/core/navigation/doors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useScreenMountSpan } from '#/core/useScreenMountSpan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { FILTRES, type Filtre } from '#/features/notifications/look/families';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { LongList, type LongListRef } from '#/ui/lists/LongList';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { EnTeteNotifications } from './EnTeteNotifications';
import { ListRow } from './ListRow';
import type { NotificationListItem } from './listItems';
import { BandeauListe, LookFurther, Squelettes } from './listStates';
import { useNotificationsPage } from './useNotificationsPage';

type Page = ReturnType<typeof useNotificationsPage>;

const keyOf = ({ key }: NotificationListItem) => key;
const typeOf = (item: NotificationListItem) => (item.genre === 'groupe' ? item.pres.visuel.genre : item.genre);
/** What comes in at the top must be seen there. */
const FROM_THE_TOP = { disabled: true };

/** Below the rows: why there are none, or no more yet. */
function ListEnd({ page, filtre }: { page: Page; filtre: Filtre }) {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  const { items, isLoaded, hasMore, hasFailed, hasNextFailed, retry, lookFurther } = page;
  const compact = items.length > 0;
  if (!isLoaded && (hasFailed || !isOnline)) {
    return (
      <EtatV2
        action={{ libelle: t('common.retry'), onPress: retry }}
        compact={compact}
        phrase={t(isOnline ? 'refonte.notifications.panneTexte' : 'refonte.notifications.horsConnexionTexte')}
        titre={t(isOnline ? 'refonte.notifications.panne' : 'refonte.notifications.horsConnexion')}
        type={isOnline ? 'erreur' : 'horsLigne'}
      />
    );
  }
  if (!isLoaded) return <Squelettes lignes={7} testID="notifications-chargement" />;
  if (hasNextFailed) return <BandeauListe onReessayer={retry} texte={t('refonte.notifications.panneSuite')} />;
  if (isOnline && lookFurther) return <LookFurther isAlone={!compact} onPress={lookFurther} />;
  if (hasMore) return isOnline && !hasFailed ? <Squelettes lignes={2} testID="notifications-suite" /> : null;
  if (compact) return null;
  const phrase = t(`refonte.notifications.vide.${filtre}`);
  return (
    <EtatV2 icone="notifications-outline" phrase={phrase} titre={t('refonte.notifications.videTitre')} type="vide" />
  );
}

/** Above the rows: why they may be old. */
function Staleness({ page: { isLoaded, hasFailed, hasNextFailed, retry } }: { page: Page }) {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  if (!isLoaded) return null;
  if (!isOnline) return <BandeauListe texte={t('refonte.notifications.horsConnexionTexte')} />;
  return hasFailed && !hasNextFailed ? (
    <BandeauListe onReessayer={retry} texte={t('refonte.notifications.pasAJour')} />
  ) : null;
}

function Filters({ chosen, onChoose }: { chosen: Filtre; onChoose: (filtre: Filtre) => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.filters}>
      <RangeePucesV2 cibleComplete>
        {FILTRES.map((one) => (
          <PuceV2
            choisie={one === chosen}
            key={one}
            libelle={t(`refonte.notifications.filtres.${one}`)}
            onPress={() => onChoose(one)}
            testID={`notifications-filtre-${one}`}
          />
        ))}
      </RangeePucesV2>
    </View>
  );
}

export function NotificationsScreen() {
  useScreenMountSpan('NotificationsScreen');
  const p = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  const openPreferences = useDoor('NotificationPreferencesScreen');
  const list = useRef<LongListRef<NotificationListItem>>(null);
  const [filtre, setFiltre] = useState<Filtre>('toutes');
  const page = useNotificationsPage(filtre);
  const pull = usePullToRefresh(page.refresh);
  const choose = (chosen: Filtre) => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    setFiltre(chosen);
  };

  return (
    <View style={[styles.page, { backgroundColor: p.page, paddingTop: top }]} testID="notifications-screen">
      <EnTeteNotifications
        nonLues={page.unread}
        onReglages={() => openPreferences()}
        onRetour={() => navigation.goBack()}
        onToutLu={page.markAll}
      />
      <Filters chosen={filtre} onChoose={choose} />
      <EchelleEtendue>
        <Staleness page={page} />
        <LongList
          contentContainerStyle={{ paddingBottom: bottom + ESPACES_V2.xl }}
          data={page.items}
          keyOf={keyOf}
          ListFooterComponent={<ListEnd filtre={filtre} page={page} />}
          maintainVisibleContentPosition={FROM_THE_TOP}
          onEndReached={page.loadMore}
          Row={ListRow}
          ref={list}
          refreshControl={<TirerPourActualiser {...pull} />}
          shared={page.actions}
          testID="notifications-liste"
          typeOf={typeOf}
        />
      </EchelleEtendue>
      {page.sheet}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, filters: { paddingVertical: ESPACES_V2.m } });
