import { MainFlowNavigator } from '#/app/tabs/MainFlowNavigator';
import { corridorScreens } from '#/features/auth/corridor/screens';
import { loginScreens } from '#/features/auth/login/screens';
import { stepScreens } from '#/features/auth/steps/screens';
import { bettingScreens } from '#/features/betting/screens';
import { devScreens } from '#/features/devtools/screens';
import { eventDetailScreens } from '#/features/event-detail/screens';
import { eventScreens } from '#/features/events/screens';
import { legalScreens } from '#/features/legal/screens';
import { settingsScreens } from '#/features/settings/screens';
import { appInfo } from '#/platform/appInfo';
import { SplashScreen } from './SplashScreen';
import type { Ecrans } from './screenTable';
import { transitions } from './transitions';

// One line a feature: its folder lists its own screens.

export const guestScreens: Ecrans = {
  Splash: { getComponent: () => SplashScreen, options: transitions.FadeTransition },
  ...corridorScreens,
  ...loginScreens,
};

export const memberScreens: Ecrans = {
  MainFlow: { getComponent: () => MainFlowNavigator, options: transitions.FadeTransition },
  ...stepScreens,
  ...eventScreens,
  ...eventDetailScreens,
  ...bettingScreens,
  ...settingsScreens,
};

/** Screens that both a visitor and a member can reach. */
export const sharedScreens: Ecrans = { ...legalScreens, ...(appInfo.isRelease ? {} : devScreens) };
