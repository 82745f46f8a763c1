import type { DeviceLocale } from './types';

export type { DeviceLocale } from './types';

/** Browsers also name languages that the standard doesn't know. */
function localeOf(tag: string): Intl.Locale | undefined {
  try {
    return new Intl.Locale(tag);
  } catch {
    return undefined;
  }
}

const locales = () => navigator.languages.flatMap((tag) => localeOf(tag) ?? []);

export const deviceLocale: DeviceLocale = {
  languages: () => locales().map(({ language }) => language),
  timeZone: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
  region: () => locales()[0]?.region,
};
