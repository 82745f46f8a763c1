import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { Routes } from '#/core/navigation/navigationRef';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { InfoPage } from '#/ui/pages/InfoPage';
import { HISTORIQUE_FACE_A_FACE_AFFICHE } from './headToHead';
import { OngletHistorique } from './OngletHistorique';
import { OngletStats } from './OngletStats';

export function H2HScreen({ navigation, route: { params } }: NativeStackScreenProps<Routes, 'H2HScreen'>) {
  const { friendId, friendUsername, initialTab } = params;
  const { t } = useTranslation();
  const [tab, setTab] = useState<string>(initialTab ?? 'stats');
  const Tab = HISTORIQUE_FACE_A_FACE_AFFICHE && tab === 'history' ? OngletHistorique : OngletStats;
  const options = [
    { cle: 'stats', libelle: t('h2h.tabStats') },
    { cle: 'history', libelle: t('h2h.tabHistory') },
  ];
  return (
    <InfoPage onRetour={navigation.goBack} testID="face-a-face" titre={t('h2h.title', { username: friendUsername })}>
      {HISTORIQUE_FACE_A_FACE_AFFICHE ? (
        <SegmentsV2 actif={tab} onChange={setTab} options={options} style={styles.tabs} testID="face-a-face-onglets" />
      ) : null}
      <Tab friendId={friendId} key={friendId} pseudoAmi={friendUsername} />
    </InfoPage>
  );
}

const styles = StyleSheet.create({ tabs: { marginHorizontal: MESURES_V2.marge, marginTop: ESPACES_V2.xs } });
