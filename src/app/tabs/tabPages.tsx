import { View } from 'react-native';
import { ThemeFondBlanc } from '#/design/theme/ThemeProvider';
import { tabBarClearance } from '#/design/tokens/spacing';
import { PageEvenements } from '#/features/events/list/PageEvenements';
import { MyProfileScreen } from '#/features/profile/MyProfileScreen';
import SectionErrorBoundary from '#/ui/boundary/SectionErrorBoundary';
import { EchelleEtendue } from '#/ui/text/textScale';

const Page = () => <View />;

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
    <Page />
  </SectionErrorBoundary>
);

export const ClassementTab = () => (
  <SectionErrorBoundary section="Classement">
    <Page />
  </SectionErrorBoundary>
);

export const WalletTab = () => (
  <SectionErrorBoundary section="Wallet">
    <Page />
  </SectionErrorBoundary>
);

export const ProfileTab = () => (
  <SectionErrorBoundary section="Profile">
    <MyProfileScreen />
  </SectionErrorBoundary>
);
