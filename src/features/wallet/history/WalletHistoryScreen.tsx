import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { OngletsV2 } from '#/ui/controls/OngletsV2';
import { DetailPage } from '#/ui/pages/DetailPage';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { HistoryTab } from './HistoryTab';
import { MonthsTab } from './MonthsTab';
import { useHistory } from './useHistory';

export function WalletHistoryScreen() {
  const { t } = useTranslation();
  const [view, setView] = useState('movements');
  const { tab, openSearch } = useHistory();
  const views = [
    { cle: 'movements', libelle: t('wallet.history.movements') },
    { cle: 'months', libelle: t('wallet.history.months') },
  ];
  const search = {
    icone: 'search',
    libelle: t('wallet.history.search'),
    testID: 'historique-loupe',
    onPress: () => {
      setView('movements');
      openSearch();
    },
  };
  return (
    <DetailPage actions={[search]} testID="historique-screen" titre={t('wallet.access.history')}>
      <OngletsV2 actif={view} onChange={setView} onglets={views} />
      <KeyboardSafeView>{view === 'months' ? <MonthsTab /> : <HistoryTab {...tab} />}</KeyboardSafeView>
    </DetailPage>
  );
}
