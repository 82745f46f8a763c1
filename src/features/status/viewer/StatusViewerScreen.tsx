import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { queryKeys } from '#/core/cache/queryKeys';
import { useCachedQuery } from '#/core/cache/useCachedQuery';
import { type Routes, useAppNavigation } from '#/core/navigation/navigationRef';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { useUserId } from '#/features/auth/useAuth';
import { BoutonRondStatut } from '#/features/status/kit/BoutonRondStatut';
import { EcranDeStatut } from '#/features/status/kit/EnSombre';
import type { StatusTrayAnswer } from '#/features/status/status';
import { useStatusTray, useUserStatuses } from '#/features/status/statusQueries';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { Diaporama } from './Diaporama';
import { entreeDuPlateau, parDate, premierStatut } from './viewerRules';

type Parametres = Routes['StatusViewer'];

function SansStatut({ query, onQuitter }: { query: ReturnType<typeof useUserStatuses>; onQuitter: () => void }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const enLigne = useIsOnline();

  let etat = (
    <EtatV2
      action={{ libelle: t('common.retry'), onPress: () => void query.refetch() }}
      phrase={t(enLigne ? 'status.viewer.loadFailedHint' : 'status.viewer.offline')}
      titre={t('status.viewer.loadFailed')}
      type={enLigne ? 'erreur' : 'horsLigne'}
    />
  );
  if (query.isFetching) {
    etat = <ActivityIndicator accessibilityLabel={t('common.loading')} color={p.texte} style={styles.plein} />;
  } else if (query.isSuccess) {
    etat = (
      <EtatV2 icone="time-outline" phrase={t('status.viewer.emptyHint')} titre={t('status.viewer.empty')} type="vide" />
    );
  }

  return (
    <View style={[styles.plein, { backgroundColor: p.page, paddingTop: top }]} testID="statut-absent">
      <View style={styles.entete}>
        <BoutonRondStatut icone="close" libelle={t('common.close')} onPress={onQuitter} testID="statut-fermer" />
      </View>
      {etat}
    </View>
  );
}

function Lecteur({ userId, initialStatusId }: Parametres) {
  const navigation = useAppNavigation();
  const { page } = useRefonteV2();
  const query = useUserStatuses(userId);
  const tray = useCachedQuery<StatusTrayAnswer>(queryKeys.status.tray);
  // Opened by a notification, it may be the first to need it: the menu offers what the tray says.
  useStatusTray(tray === undefined);
  const entree = entreeDuPlateau(tray, userId);
  const statuses = parDate(query.data?.statuses ?? []);
  const [first, ...others] = statuses;

  // A cached list may lack the very status that the member came for: its new answer is waited for, once.
  const [commence, setCommence] = useState(false);
  const aJour = initialStatusId
    ? statuses.some(({ id }) => id === initialStatusId)
    : entree?.statusCount === statuses.length;
  if (!commence && first && (aJour || !query.isFetching)) setCommence(true);

  // The last status may end in the same moment as a tap closes.
  const quitter = () => {
    if (navigation.isFocused()) navigation.goBack();
  };

  // The member has deleted their last one, or blocked the author on a page that lies over this one. What its author
  // deletes isn't closed without a word: somebody may be answering it.
  const estMien = useUserId() === userId;
  const estVide = commence && !first && (estMien || !query.data);
  const seTermine = useIsFocused() && estVide;
  const fermer = useEffectEvent(quitter);
  useEffect(() => {
    if (seTermine) fermer();
  }, [seTermine]);

  if (estVide) return <View style={[styles.plein, { backgroundColor: page }]} />;
  if (!first || !commence) return <SansStatut onQuitter={quitter} query={query} />;
  return (
    <Diaporama
      auteur={first.author ?? entree?.author ?? { id: userId, username: '' }}
      onQuitter={quitter}
      premier={premierStatut(statuses, initialStatusId, entree?.unseenCount)}
      statuses={[first, ...others]}
    />
  );
}

/** The live statuses of one author, one after the other. */
export const StatusViewerScreen = ({ route: { params } }: { route: { params: Parametres } }) => (
  <EcranDeStatut>
    <Lecteur {...params} key={`${params.userId} ${params.initialStatusId}`} />
  </EcranDeStatut>
);

const styles = StyleSheet.create({
  plein: { flex: 1 },
  entete: { alignItems: 'flex-end', padding: MESURES_V2.marge },
});
