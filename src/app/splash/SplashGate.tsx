import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { markStarted } from '#/core/whenStarted';
import { useTheme } from '#/design/theme/useTheme';
import { useAuth } from '#/features/auth/useAuth';
import { launchScreen } from '#/platform/launchScreen';
import { monitoring } from '#/platform/monitoring';
import { SplashOuverture } from '#/ui/brand/SplashOuverture';
import { attributsPorteBoot, marquerPorteBoot } from './bootMilestones';

/** A missing answer must not keep the launch picture up for ever. */
const CAP_MS = 5000;

interface Props {
  fontsLoaded: boolean;
  fontError: Error | null;
  restored: boolean;
}

/** Keeps the launch picture until the first screen can be shown whole, then plays the opening over it. */
export function SplashGate({ fontsLoaded, fontError, restored }: Props) {
  const { themeReady } = useTheme();
  const { isLoading, isAuthenticated } = useAuth();
  const [ouvert, setOuvert] = useState(false);
  const [fini, setFini] = useState(false);
  const fonts = fontsLoaded || fontError !== null;
  const auth = !isLoading;

  useEffect(() => {
    if (fonts) marquerPorteBoot('fonts');
    if (themeReady) marquerPorteBoot('theme');
    if (auth) marquerPorteBoot('auth');
    if (restored) marquerPorteBoot('cacheDisque');
    if (!fonts || !themeReady || !auth || !restored) return;
    monitoring.endSpan('app.boot.gate', attributsPorteBoot());
    launchScreen.hide().then(() => setOuvert(true));
  }, [fonts, themeReady, auth, restored]);

  useEffect(() => {
    const cap = setTimeout(() => launchScreen.hide().then(() => setOuvert(true)), CAP_MS);
    return () => clearTimeout(cap);
  }, []);

  useEffect(() => {
    if (fini) markStarted();
  }, [fini]);

  if (fini) return null;
  return (
    <>
      {ouvert && (
        <>
          <StatusBar style="light" />
          <NavigationBar style="light" />
        </>
      )}
      <SplashOuverture ouvert={ouvert} revelation={isAuthenticated} onFini={() => setFini(true)} />
    </>
  );
}
