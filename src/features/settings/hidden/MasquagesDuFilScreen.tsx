import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useNetwork } from '#/core/network/NetworkProvider';
import { useCategoriesThematiques } from '#/features/events/queries/useCategories';
import { LongList } from '#/ui/lists/LongList';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { DetailPage, usePageEnd } from '#/ui/pages/DetailPage';
import { NoteV2 } from '#/ui/settingsKit/groups';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { MuteRow } from './MuteRow';
import { type RangeeDeMasquage, rangeesDesMasquages, sansLesSursis } from './mutes';
import { useMasquagesEnregistres, useRetablirEnSursis, useRetablirMasquage } from './restoring';

const keyOf = ({ cle }: RangeeDeMasquage) => cle;
const typeOf = ({ type }: RangeeDeMasquage) => type;

function NoRows({ isLoading, isKnown, onRetry }: { isLoading: boolean; isKnown: boolean; onRetry: () => void }) {
  const { t } = useTranslation();
  const { enLigne } = useNetwork();
  if (isLoading) {
    return (
      <View testID="masquages-chargement">
        <EtatV2 type="chargement" />
      </View>
    );
  }
  if (!isKnown) {
    return (
      <View testID="masquages-panne">
        <EtatV2
          action={{ libelle: t('common.retry'), onPress: onRetry }}
          phrase={t(enLigne ? 'states.errorMessage' : 'states.networkMessage')}
          titre={t(enLigne ? 'states.errorTitle' : 'states.networkTitle')}
          type={enLigne ? 'erreur' : 'horsLigne'}
        />
      </View>
    );
  }
  return (
    <View testID="masquages-vide">
      <EtatV2
        icone="eye-off-outline"
        phrase={t('settings.masquagesFil.videPhrase')}
        titre={t('settings.masquagesFil.videTitre')}
        type="vide"
      />
    </View>
  );
}

export function MasquagesDuFilScreen() {
  const { t } = useTranslation();
  const end = usePageEnd();
  const categories = useCategoriesThematiques();
  const { data, isLoading, refetch } = useMasquagesEnregistres();
  const pull = usePullToRefresh(refetch);
  const { enSursis, demander } = useRetablirEnSursis(useRetablirMasquage().mutateAsync);
  const rows = rangeesDesMasquages(sansLesSursis(data, enSursis), t);
  const shared = { categories, onRetablir: demander };
  return (
    <DetailPage testID="masquages-screen" titre={t('settings.masquagesFil.titre')}>
      <LongList
        {...pull}
        contentContainerStyle={end}
        data={rows}
        keyOf={keyOf}
        ListEmptyComponent={<NoRows isKnown={data !== undefined} isLoading={isLoading} onRetry={() => refetch()} />}
        ListFooterComponent={rows.length > 0 ? <NoteV2>{t('settings.masquagesFil.pied')}</NoteV2> : null}
        Row={MuteRow}
        shared={shared}
        testID="masquages-liste"
        typeOf={typeOf}
      />
    </DetailPage>
  );
}
