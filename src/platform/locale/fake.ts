import type { DeviceLocale } from './types';

export type { DeviceLocale } from './types';

export const device = { languages: ['fr'], timeZone: 'Europe/Paris', region: 'FR' as string | undefined };

export const deviceLocale: DeviceLocale = {
  languages: () => device.languages,
  timeZone: () => device.timeZone,
  region: () => device.region,
};
