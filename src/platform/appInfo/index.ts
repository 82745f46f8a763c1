import Constants from 'expo-constants';
import { Platform } from 'react-native';

export interface AppInfo {
  /** The version that members see, such as "1.4.0"; "unknown" when the build carries none. */
  version: string;
  /** The number that rises with every package. */
  build?: number;
  system: 'android' | 'ios' | 'web';
  /** A build for members: settings are checked strictly and the developer log is silent. */
  isRelease: boolean;
  /** In a browser, the server that the page came from. */
  pageOrigin?: string;
}

export const appInfo: AppInfo = {
  version: Constants.expoConfig?.version ?? 'unknown',
  build: Constants.expoConfig?.android?.versionCode,
  system: Platform.OS === 'web' || Platform.OS === 'ios' ? Platform.OS : 'android',
  isRelease: !__DEV__ && Platform.OS !== 'web',
  pageOrigin: Platform.OS === 'web' ? (globalThis as { location?: { origin: string } }).location?.origin : undefined,
};
