import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const progressionScreens = {
  Missions: lazyScreen(() => import('./missions/MissionsPage'), 'MissionsPage'),
  XPScreen: lazyScreen(() => import('./xp/XPScreen'), 'XPScreen'),
  AchievementsScreen: lazyScreen(() => import('./achievements/AchievementsScreen'), 'AchievementsScreen'),
  ReferralScreen: lazyScreen(() => import('./referral/ParrainageScreen'), 'ParrainageScreen'),
} satisfies Ecrans;
