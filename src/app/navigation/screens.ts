import { MainFlowNavigator } from '#/app/tabs/MainFlowNavigator';
import { registerDoors } from '#/core/navigation/doors';
import { bettingScreens } from '#/features/betting/screens';
import { callScreens } from '#/features/calls/screens';
import { chatScreens } from '#/features/chat/screens';
import { devScreens } from '#/features/devtools/screens';
import { discussionScreens } from '#/features/discussions/screens';
import { eventDetailScreens } from '#/features/event-detail/screens';
import { eventScreens } from '#/features/events/screens';
import { feedScreens } from '#/features/feed/screens';
import { legalScreens } from '#/features/legal/screens';
import { corridorScreens } from '#/features/onboarding/corridor/screens';
import { loginScreens } from '#/features/onboarding/login/screens';
import { stepScreens } from '#/features/onboarding/steps/screens';
import { settingsScreens } from '#/features/settings/screens';
import { socialScreens } from '#/features/social/screens';
import { wallScreens } from '#/features/wall/screens';
import { walletScreens } from '#/features/wallet/screens';
import { appInfo } from '#/platform/appInfo';
import type { Ecrans } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';
import { SplashScreen } from './SplashScreen';

// One line a feature: its folder lists its own screens.

export const guestScreens = {
  Splash: { getComponent: () => SplashScreen, options: transitions.FadeTransition },
  ...corridorScreens,
  ...loginScreens,
} satisfies Ecrans;

export const memberScreens = {
  MainFlow: { getComponent: () => MainFlowNavigator, options: transitions.FadeTransition },
  ...stepScreens,
  ...eventScreens,
  ...eventDetailScreens,
  ...bettingScreens,
  ...wallScreens,
  ...feedScreens,
  ...chatScreens,
  ...discussionScreens,
  ...callScreens,
  ...socialScreens,
  ...walletScreens,
  ...settingsScreens,
} satisfies Ecrans;

/** Screens that both a visitor and a member can reach. */
export const sharedScreens: Ecrans = { ...legalScreens, ...(appInfo.isRelease ? {} : devScreens) };

export type RegisteredRoute = keyof (typeof guestScreens &
  typeof memberScreens &
  typeof legalScreens &
  typeof devScreens);

const all: Ecrans = { ...guestScreens, ...memberScreens, ...sharedScreens };
registerDoors(all);
