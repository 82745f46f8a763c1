import * as SplashScreen from 'expo-splash-screen';

/** The picture that the system shows until the app has one of its own. */
export const launchScreen = {
  async hold() {
    await SplashScreen.preventAutoHideAsync().catch(() => false);
    try {
      SplashScreen.setOptions({ fade: false, duration: 0 });
    } catch {
      // The picture then fades, which does no harm.
    }
  },
  async hide() {
    await SplashScreen.hideAsync().catch(() => {});
  },
};
