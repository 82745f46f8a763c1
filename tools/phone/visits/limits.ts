import type { Visits } from '../visit.ts';

export const LIMIT_VISITS: Visits<'JeuResponsableScreen' | 'DevFlagsScreen' | 'DsGalleryScreen'> = {
  JeuResponsableScreen: [
    { name: 'limit', taps: ['limite-maxBetAmount-modifier'] },
    { name: 'exclusion', taps: ['exclusion-ouvrir-YEAR_1'] },
  ],
  DevFlagsScreen: {},
  DsGalleryScreen: {},
};
