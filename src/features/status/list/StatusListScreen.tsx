import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes } from '#/core/navigation/navigationRef';
import { toast } from '#/core/toast';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useHorlogeStatut } from '#/features/status/clock/statusClock';
import type { StatusTrayAnswer, StatusTrayEntry } from '#/features/status/status';
import { useUnmuteStatusAuthor } from '#/features/status/statusMutations';
import { useStatusTray } from '#/features/status/statusQueries';
import { useStatusDoors } from '#/features/status/tray/useStatusDoors';
import { ScreenWrapper } from '#/ui/legacy/ScreenWrapper';
import { LongList } from '#/ui/lists/LongList';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { StatusesAwaited } from './StatusesAwaited';
import { StatusListHead } from './StatusListHead';
import { StatusListHairline, StatusListRow } from './StatusListRow';
import { enLignes, type LigneDeStatuts, sectionsDeStatuts } from './statusSections';

const keyOf = ({ cle }: LigneDeStatuts) => cle;
const typeOf = ({ type }: LigneDeStatuts) => type;
/** An author who is brought back must be seen where they go, not pushed above what was shown. */
const SHOWS_THE_TOP = { disabled: true };

/** Everybody whose statuses the member can watch, and those whom they have put aside. */
export function StatusListScreen({ navigation }: NativeStackScreenProps<Routes, 'StatusListScreen'>) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { onOpenArchive } = useStatusDoors();
  const { data, isError, isPaused, refetch } = useStatusTray(useAuPremierPlan());
  const archive = {
    icone: 'time-outline',
    libelle: t('statusArchive.title'),
    onPress: onOpenArchive,
    testID: 'statuts-souvenirs',
  };
  return (
    <EchelleEtendue>
      <ScreenWrapper edges={['top']} style={{ backgroundColor: page }}>
        <EnteteV2 actions={[archive]} onRetour={navigation.goBack} titre={t('social.sectionStatuts')} titreDetail />
        {data ? (
          <Authors refetch={refetch} tray={data} />
        ) : (
          <StatusesAwaited isError={isError} isPaused={isPaused} refetch={refetch} />
        )}
      </ScreenWrapper>
    </EchelleEtendue>
  );
}

function Authors({ tray, refetch }: { tray: StatusTrayAnswer; refetch: () => Promise<unknown> }) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { onOpenViewer, onCreate } = useStatusDoors();
  const [nonVusSeulement, filtrer] = useState(false);
  const [masquesOuverts, ouvrirMasques] = useState(false);
  const pull = usePullToRefresh(refetch);
  const { mutateAsync, isPending, variables } = useUnmuteStatusAuthor();
  const shared = {
    maintenant: useHorlogeStatut(useAuPremierPlan()),
    masquesOuverts,
    retabli: isPending ? variables : undefined,
    onOuvrir: onOpenViewer,
    onBasculerMasques: () => ouvrirMasques(!masquesOuverts),
    onRetablir: ({ author }: StatusTrayEntry) =>
      void mutateAsync(author.id).then(
        () => toast.success(t('status.list.restored', { nom: author.username })),
        () => {},
      ),
  };
  return (
    <LongList
      ItemSeparatorComponent={StatusListHairline}
      ListEmptyComponent={
        tray.entries.length > 0 ? null : (
          <EtatV2
            compact
            icone="people-outline"
            phrase={t('status.list.emptyText')}
            titre={t('status.list.emptyTitle')}
            type="vide"
          />
        )
      }
      ListHeaderComponent={
        <StatusListHead
          maintenant={shared.maintenant}
          nonVusSeulement={nonVusSeulement}
          onCreer={onCreate}
          onFiltrer={filtrer}
          onOuvrir={onOpenViewer}
          tray={tray}
        />
      }
      Row={StatusListRow}
      contentContainerStyle={{ paddingBottom: bottom + ESPACES_V2.xl }}
      data={enLignes(sectionsDeStatuts(tray.entries, tray.hidden ?? [], { nonVusSeulement, masquesOuverts }, t))}
      keyOf={keyOf}
      maintainVisibleContentPosition={SHOWS_THE_TOP}
      refreshControl={<TirerPourActualiser {...pull} />}
      shared={shared}
      testID="statuts-liste"
      typeOf={typeOf}
    />
  );
}
