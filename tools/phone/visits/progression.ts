import type { Visits } from '../visit.ts';

export const PROGRESSION_VISITS: Visits<'Missions' | 'XPScreen' | 'AchievementsScreen' | 'ReferralScreen'> = {
  Missions: {},
  XPScreen: {},
  AchievementsScreen: [{ name: 'collection' }, { name: 'detail', taps: ['succes-level-5'] }],
  ReferralScreen: {},
};
