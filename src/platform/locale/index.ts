import { getCalendars, getLocales } from 'expo-localization';
import type { DeviceLocale } from './types';

export type { DeviceLocale } from './types';

export const deviceLocale: DeviceLocale = {
  languages: () => getLocales().flatMap(({ languageCode }) => languageCode ?? []),
  timeZone: () => getCalendars()[0]?.timeZone ?? undefined,
  region: () => getLocales()[0]?.regionCode ?? undefined,
};
