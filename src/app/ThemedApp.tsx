import { NavigationContainer, type Theme } from '@react-navigation/native';
import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'expo-status-bar';
import { View } from 'react-native';
import { navigationRef } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useTheme } from '#/design/theme/useTheme';
import { fontFamily } from '#/design/tokens/typography';
import { useAuth } from '#/features/auth/useAuth';
import { PorteLegale } from '#/features/legal/PorteLegale';
import { VerrouApp } from '#/features/lock/VerrouApp';
import { TauxDeChangeServis } from '#/features/settings/regionalConfig';
import { MiseAJourApp } from '#/features/update/MiseAJourApp';
import { monitoring } from '#/platform/monitoring';
import { useCouloirEnAvant } from '#/ui/corridor/CouloirSombre';
import { AppAlertHost } from '#/ui/dialogs/AppAlertHost';
import { DeepLinkHandler } from './links/DeepLinkHandler';
import { linking } from './links/linking';
import { reportMissingScreen } from './links/missingScreen';
import { AppNavigator } from './navigation/AppNavigator';
import { cleDeLaRacine } from './navigation/rootRoute';
import { PushNotificationHandler } from './notifications/PushNotificationHandler';
import { EtatsGlobaux } from './overlays/EtatsGlobaux';
import { OfflineBanner } from './overlays/OfflineBanner';

const fonts: Theme['fonts'] = {
  regular: { fontFamily: fontFamily.regular, fontWeight: '400' },
  medium: { fontFamily: fontFamily.medium, fontWeight: '500' },
  bold: { fontFamily: fontFamily.bold, fontWeight: '700' },
  heavy: { fontFamily: fontFamily.bold, fontWeight: '700' },
};

function useNavigationTheme(): Theme {
  const { colors, isDark } = useTheme();
  const { page } = useRefonteV2();
  return {
    dark: isDark,
    colors: {
      primary: colors.brand.accent,
      background: page,
      card: colors.brand.surface,
      text: colors.text.main,
      border: colors.brand.border,
      notification: colors.status.error,
    },
    fonts,
  };
}

const reportRoute = () => {
  const name = navigationRef.getCurrentRoute()?.name;
  if (name) monitoring.trackRoute(name);
};

/** The screens. They wait for the stored session: it decides which ones there are, and where a link leads. */
function Screens() {
  const theme = useNavigationTheme();
  const isOnDark = useCouloirEnAvant() || theme.dark;
  const { isLoading, isAuthenticated } = useAuth();
  const ground = <View style={{ flex: 1, backgroundColor: theme.colors.background }} />;
  // The launch picture is still there.
  if (isLoading) return null;
  return (
    <NavigationContainer
      key={cleDeLaRacine(isAuthenticated)}
      ref={navigationRef}
      linking={linking}
      theme={theme}
      fallback={ground}
      onReady={reportRoute}
      onStateChange={reportRoute}
      onUnhandledAction={reportMissingScreen}
      documentTitle={{ formatter: () => 'Zebrolan' }}
    >
      <StatusBar style={theme.dark ? 'light' : 'dark'} />
      <NavigationBar style={isOnDark ? 'light' : 'dark'} />
      <PushNotificationHandler />
      <DeepLinkHandler />
      <AppNavigator />
    </NavigationContainer>
  );
}

/** The overlays that can cover any screen, and the screens. */
export function ThemedApp() {
  return (
    <>
      <OfflineBanner />
      <AppAlertHost />
      <PorteLegale />
      <VerrouApp />
      <MiseAJourApp />
      <EtatsGlobaux />
      <TauxDeChangeServis />
      <Screens />
    </>
  );
}
