import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useMasquageSolde } from '#/core/money/balanceHiding';
import { useDoor } from '#/core/navigation/doors';
import type { Routes } from '#/core/navigation/navigationRef';
import { toast } from '#/core/toast';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { trouverMouvement } from '#/features/wallet/movements/findMovement';
import { movementsOfPages } from '#/features/wallet/movements/listItems';
import { referenceDuMouvement } from '#/features/wallet/movements/movement';
import type { Transaction } from '#/features/wallet/records';
import { useTransactions } from '#/features/wallet/walletQueries';
import { clipboard } from '#/platform/clipboard';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { type LigneDeRegistre, Registre } from '#/ui/controls/Registre';
import { Icon } from '#/ui/icon/Icon';
import { DetailPage, usePageEnd } from '#/ui/pages/DetailPage';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';
import { balanceLines, winLines } from './figures';
import { MovementCard } from './MovementCard';
import { MovementLinks } from './MovementLinks';

const Figures = ({ title, lines }: { title: string; lines: LigneDeRegistre[] }) =>
  lines.length === 0 ? null : (
    <GroupeRangees titre={title}>
      <Registre lignes={lines} style={styles.figures} variante="releve" />
    </GroupeRangees>
  );

function Reference({ reference }: { reference: string }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const copy = () =>
    clipboard.write(reference).then(
      () => toast.success(t('wallet.detail.copied')),
      () => toast.error(t('wallet.detail.copyFailed')),
    );
  return (
    <View>
      <GroupeRangees>
        <Rangee
          accessibilityLabel={t('wallet.detail.copy', { reference })}
          droite={<Icon color={p.texteSecondaire} name="copy-outline" size={20} />}
          libelle={t('transactions.detailReference')}
          onPress={copy}
          sousTexte={reference}
          testID="mouvement-reference"
        />
      </GroupeRangees>
      <TexteV2 couleur={p.texteTertiaire} style={styles.help} typo="meta">
        {t('wallet.detail.help')}
      </TexteV2>
    </View>
  );
}

function Detail({ tx }: { tx: Transaction }) {
  const { t } = useTranslation();
  const masque = useMasquageSolde();
  const pageEnd = usePageEnd();
  return (
    <ScrollView contentContainerStyle={pageEnd} showsVerticalScrollIndicator={false}>
      <View style={styles.blocks}>
        <MovementCard masque={masque} tx={tx} />
        <MovementLinks tx={tx} />
      </View>
      <View style={[styles.blocks, styles.sections]}>
        <Figures lines={winLines(tx, masque, t)} title={t('wallet.detail.winTitle')} />
        <Figures lines={balanceLines(tx, masque, t)} title={t('wallet.detail.balanceTitle')} />
        <Reference reference={referenceDuMouvement(tx)} />
      </View>
    </ScrollView>
  );
}

/** The server has no address for one movement: it is looked for among the latest. */
function FromTheHistory({ id }: { id: string }) {
  const { t } = useTranslation();
  const { data, isFetching, refetch } = useTransactions();
  const openHistory = useDoor('WalletHistory', 'replace');
  const tx = movementsOfPages(data?.pages).find((one) => one.id === id);
  if (tx) return <Detail tx={tx} />;
  if (isFetching) {
    return (
      <EnChargement style={styles.blocks}>
        <SqueletteV2 hauteur={141} />
        <SqueletteV2 hauteur={140} />
      </EnChargement>
    );
  }
  return data ? (
    <EtatV2
      action={{ libelle: t('wallet.access.history'), onPress: () => openHistory() }}
      phrase={t('wallet.detail.missingBody')}
      titre={t('wallet.detail.missingTitle')}
      type="vide"
    />
  ) : (
    <EtatV2
      action={{ libelle: t('wallet.retry'), onPress: () => refetch() }}
      phrase={t('wallet.historyUnavailableBody')}
      titre={t('wallet.historyUnavailableTitle')}
      type="erreur"
    />
  );
}

/** A movement never changes: once found in the cache it stays, also when newer ones push it out of its list. */
function Movement({ id }: { id: string }) {
  const client = useQueryClient();
  const [cached] = useState(() => trouverMouvement(client, id));
  return cached ? <Detail tx={cached} /> : <FromTheHistory id={id} />;
}

export function TransactionDetailModal() {
  const { t } = useTranslation();
  const id = useRoute<RouteProp<Routes, 'TransactionDetailModal'>>().params?.transactionId ?? '';
  return (
    <DetailPage testID="mouvement-screen" titre={t('wallet.detail.title')}>
      <Movement id={id} key={id} />
    </DetailPage>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: ESPACES_V2.m, paddingTop: ESPACES_V2.xs, paddingHorizontal: MESURES_V2.marge },
  sections: { gap: ESPACES_V2.lx, paddingTop: MESURES_V2.sectionsDenses },
  figures: { paddingVertical: ESPACES_V2.s, paddingHorizontal: ESPACES_V2.l },
  help: { marginTop: ESPACES_V2.m, marginHorizontal: ESPACES_V2.xs },
});
