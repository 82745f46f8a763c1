import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';
import type { Links } from './types';

export type { BrowserColors, Links } from './types';

export const links: Links = {
  launchAddress: async () => (await Linking.getInitialURL()) ?? null,
  onAddress: (listener) => {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  canOpen: (address) => Linking.canOpenURL(address),
  open: async (address) => {
    await Linking.openURL(address);
  },
  openInApp: async (address, colors) => {
    await WebBrowser.openBrowserAsync(address, {
      toolbarColor: colors?.toolbar,
      controlsColor: colors?.controls,
      showTitle: true,
      createTask: false,
      enableBarCollapsing: true,
      dismissButtonStyle: 'close',
      presentationStyle: WebBrowser.WebBrowserPresentationStyle.FULL_SCREEN,
    });
  },
  hasSettings: true,
  openSettings: () => Linking.openSettings(),
};
