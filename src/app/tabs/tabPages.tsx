import { ThemeFondBlanc } from '#/design/theme/ThemeProvider';
import { tabBarClearance } from '#/design/tokens/spacing';
import { PageEvenements } from '#/features/events/list/PageEvenements';
import { CarteSolde } from '#/features/profile/CarteSolde';
import { MyProfileScreen } from '#/features/profile/MyProfileScreen';
import SectionErrorBoundary from '#/ui/boundary/SectionErrorBoundary';
import { EchelleEtendue } from '#/ui/text/textScale';
import { PageAVenir } from './PageAVenir';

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
    <PageAVenir onglet="social" objet="duel" />
  </SectionErrorBoundary>
);

export const ClassementTab = () => (
  <SectionErrorBoundary section="Classement">
    <PageAVenir onglet="classement" objet="trophy" />
  </SectionErrorBoundary>
);

export const WalletTab = () => (
  <SectionErrorBoundary section="Wallet">
    <PageAVenir onglet="wallet" objet="chest">
      <CarteSolde />
    </PageAVenir>
  </SectionErrorBoundary>
);

export const ProfileTab = () => (
  <SectionErrorBoundary section="Profile">
    <MyProfileScreen />
  </SectionErrorBoundary>
);
