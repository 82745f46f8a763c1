import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ThemeFondBlanc } from '#/design/theme/ThemeProvider';
import { AccueilScreen } from '#/features/home/AccueilScreen';
import { usePaiementsOuverts } from '#/features/wallet/cashflow/usePaiementsOuverts';
import SectionErrorBoundary from '#/ui/boundary/SectionErrorBoundary';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { EchelleEtendue } from '#/ui/text/textScale';

const LazySocial = withSuspense(lazyWithPreload(() => import('#/features/social/hub/SocialScreen'), 'SocialScreen'));
const LazyClassement = withSuspense(
  lazyWithPreload(() => import('#/features/predictions/ranking/ClassementScreen'), 'ClassementScreen'),
);
const LazyWallet = withSuspense(
  lazyWithPreload(() => import('#/features/wallet/closed/PortefeuilleFermeScreen'), 'PortefeuilleFermeScreen'),
);
const LazyOpenWallet = withSuspense(
  lazyWithPreload(() => import('#/features/wallet/overview/WalletOverviewScreen'), 'WalletOverviewScreen'),
);
const LazyProfile = withSuspense(
  lazyWithPreload(() => import('#/features/profile/MyProfileScreen'), 'MyProfileScreen'),
  'profile',
);

export function preloadTabs() {
  for (const page of [LazySocial, LazyClassement, LazyWallet, LazyProfile]) page.preload();
}

export const HomeTab = () => (
  <SectionErrorBoundary section="Home">
    <ThemeFondBlanc>
      <EchelleEtendue>
        <AccueilScreen />
      </EchelleEtendue>
    </ThemeFondBlanc>
  </SectionErrorBoundary>
);

export const SocialTab = () => (
  <SectionErrorBoundary section="Social">
    <LazySocial />
  </SectionErrorBoundary>
);

type ClassementRoute = { Classement: { periode?: string | undefined } | undefined };

export function ClassementTab() {
  const navigation = useNavigation<BottomTabNavigationProp<ClassementRoute, 'Classement'>>();
  const { params } = useRoute<RouteProp<ClassementRoute, 'Classement'>>();
  return (
    <SectionErrorBoundary section="Classement">
      <EchelleEtendue>
        <LazyClassement
          navigation={navigation}
          onArriveeLue={() => navigation.setParams({ periode: undefined })}
          periodeDArrivee={params?.periode}
        />
      </EchelleEtendue>
    </SectionErrorBoundary>
  );
}

export function WalletTab() {
  const arePaymentsOpen = usePaiementsOuverts();
  return (
    <SectionErrorBoundary section="Wallet">
      {arePaymentsOpen ? (
        <LazyOpenWallet />
      ) : (
        <EchelleEtendue>
          <LazyWallet />
        </EchelleEtendue>
      )}
    </SectionErrorBoundary>
  );
}

export const ProfileTab = () => (
  <SectionErrorBoundary section="Profile">
    <LazyProfile />
  </SectionErrorBoundary>
);
