import { ThemeFondBlanc } from '#/design/theme/ThemeProvider';
import { tabBarClearance } from '#/design/tokens/spacing';
import { PageEvenements } from '#/features/events/list/PageEvenements';
import { usePaiementsOuverts } from '#/features/wallet/cashflow/usePaiementsOuverts';
import SectionErrorBoundary from '#/ui/boundary/SectionErrorBoundary';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { EchelleEtendue } from '#/ui/text/textScale';

const LazySocial = withSuspense(lazyWithPreload(() => import('#/features/social/hub/SocialScreen'), 'SocialScreen'));
const LazyClassement = withSuspense(lazyWithPreload(() => import('./tabsToCome'), 'Classement'));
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
        <PageEvenements sousLaBarre={tabBarClearance.standard} />
      </EchelleEtendue>
    </ThemeFondBlanc>
  </SectionErrorBoundary>
);

export const SocialTab = () => (
  <SectionErrorBoundary section="Social">
    <LazySocial />
  </SectionErrorBoundary>
);

export const ClassementTab = () => (
  <SectionErrorBoundary section="Classement">
    <LazyClassement />
  </SectionErrorBoundary>
);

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
