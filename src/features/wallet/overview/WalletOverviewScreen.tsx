import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { formatAmountCentimes, symboleDevise } from '#/core/format/currency';
import { basculerMasquageSolde, useMasquageSolde } from '#/core/money/balanceHiding';
import { preloadScreen, useDoor } from '#/core/navigation/doors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { TEST_IDS } from '#/core/testIds';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import { MESURES_V2 } from '#/design/tokens/layout';
import { tabBarClearance } from '#/design/tokens/spacing';
import { useUsername } from '#/features/auth/useAuth';
import { panel } from '#/features/wallet/cashflow/kit/panel';
import { Prose } from '#/features/wallet/cashflow/kit/RoleText';
import { useDeviseDuJoueur } from '#/features/wallet/cashflow/useDeviseDuJoueur';
import { Icon } from '#/ui/icon/Icon';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { useRegisterScrollToTop } from '#/ui/navBar/scrollToTop';
import { useNavBarAutoHide } from '#/ui/navBar/useNavBarAutoHide';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { Touchable } from '#/ui/touch/Touchable';
import { BalanceHistoryChart } from './BalanceHistoryChart';
import { MovementsCard } from './MovementsCard';
import { useOpenWallet } from './useOpenWallet';
import { WalletActions } from './WalletActions';
import { WalletCard } from './WalletCard';
import { WalletOverviewSkeleton } from './WalletOverviewSkeleton';

type Wallet = ReturnType<typeof useOpenWallet>;

function Content({
  wallet,
  figures,
  onHistory,
}: {
  wallet: Wallet;
  figures: NonNullable<Wallet['figures']>;
  onHistory: () => void;
}) {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  const isHidden = useMasquageSolde();
  const username = useUsername();
  const devise = useDeviseDuJoueur();
  const [showsLocal, setShowsLocal] = useState(false);
  const openDeposit = useDoor('DepositScreen');
  const openWithdraw = useDoor('WithdrawScreen');
  const openBuy = useDoor('BuyTokensScreen');
  const { balance, inPlay } = figures;
  // The pill says what the large figure doesn't.
  const other = devise && (showsLocal ? 'ZUV' : devise);
  return (
    <>
      <WalletCard
        animated
        available={balance}
        balance={balance}
        balanceHidden={isHidden}
        devise={devise}
        dontContrePropositions={inPlay.contrePropositions}
        dontKlashs={inPlay.klashs}
        fcfaEquivalent={other && `${formatAmountCentimes(balance, other)} ${symboleDevise(other)}`}
        inZarnel={inPlay.total}
        onToggleCurrency={() => setShowsLocal((shows) => !shows)}
        onToggleVisibility={basculerMasquageSolde}
        periodChangePct={wallet.change}
        showFCFA={showsLocal}
        total={balance + inPlay.total}
        username={username}
      />
      {isOnline ? null : (
        <Prose align="center" ink="tertiary" style={panel.inset} typo="meta">
          {t('wallet.offlineCaption')}
        </Prose>
      )}
      <WalletActions
        onBuy={openBuy}
        onBuyPressIn={() => preloadScreen('BuyTokensScreen')}
        onDeposit={openDeposit}
        onDepositPressIn={() => preloadScreen('DepositScreen')}
        onWithdraw={openWithdraw}
        onWithdrawPressIn={() => preloadScreen('WithdrawScreen')}
      />
      <BalanceHistoryChart balanceHidden={isHidden} history={wallet.history} />
      <MovementsCard balanceHidden={isHidden} movements={wallet.movements} now={wallet.now} onSeeAll={onHistory} />
    </>
  );
}

/** The wallet while payments are open. */
export function WalletOverviewScreen() {
  const { t } = useTranslation();
  const { canvas, surface } = useV2Palette();
  const { top, bottom } = useSafeAreaInsets();
  const wallet = useOpenWallet();
  const pull = usePullToRefresh(wallet.reload);
  const openHistory = useDoor('WalletHistory');
  const scroller = useRef<ScrollViewInstance>(null);
  const { proprietesScroll } = useNavBarAutoHide();
  useRegisterScrollToTop('wallet', () => scroller.current?.scrollTo({ y: 0, animated: true }));
  if (wallet.isLoading) return <WalletOverviewSkeleton />;

  const onHistory = () => openHistory();
  return (
    <View style={[panel.fill, { backgroundColor: canvas, paddingTop: top }]} testID={TEST_IDS.WALLET.SCREEN}>
      <View style={[panel.between, panel.inset, styles.header]}>
        <Prose accessibilityRole="header" numberOfLines={1} style={panel.fill} typo="screenTitle">
          {t('tabs.wallet')}
        </Prose>
        <Touchable
          accessibilityLabel={t('wallet.access.history')}
          hitSlop={4}
          onPress={onHistory}
          style={[styles.history, panel.centred, { backgroundColor: surface }]}
        >
          <Icon name="time" size={20} />
        </Touchable>
      </View>
      <Animated.ScrollView
        {...proprietesScroll}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + tabBarClearance.standard }]}
        ref={scroller}
        refreshControl={<TirerPourActualiser {...pull} />}
        showsVerticalScrollIndicator={false}
      >
        {wallet.figures ? (
          <Content figures={wallet.figures} onHistory={onHistory} wallet={wallet} />
        ) : (
          <EtatV2
            action={{ libelle: t('wallet.retry'), onPress: wallet.reload }}
            phrase={t('wallet.overviewUnavailable')}
            type="erreur"
          />
        )}
      </Animated.ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: MESURES_V2.entete },
  history: { width: 40, height: 40, borderRadius: radiusV2.control },
  content: { gap: 10 },
});
