import { MainFlowNavigator } from '#/app/tabs/MainFlowNavigator';
import { registerDoors } from '#/core/navigation/doors';
import type { Routes } from '#/core/navigation/navigationRef';
import { bettingScreens } from '#/features/betting/screens';
import { callScreens } from '#/features/calls/screens';
import { chatScreens } from '#/features/chat/screens';
import { devScreens } from '#/features/devtools/screens';
import { discussionScreens } from '#/features/discussions/screens';
import { eventDetailScreens } from '#/features/event-detail/screens';
import { eventScreens } from '#/features/events/screens';
import { feedScreens } from '#/features/feed/screens';
import { leagueScreens } from '#/features/leagues/screens';
import { legalScreens } from '#/features/legal/screens';
import { notificationScreens } from '#/features/notifications/screens';
import { corridorScreens } from '#/features/onboarding/corridor/screens';
import { loginScreens } from '#/features/onboarding/login/screens';
import { stepScreens } from '#/features/onboarding/steps/screens';
import { predictionScreens } from '#/features/predictions/screens';
import { profileScreens } from '#/features/profile/screens';
import { progressionScreens } from '#/features/progression/screens';
import { responsibleScreens } from '#/features/responsible/screens';
import { settingsScreens } from '#/features/settings/screens';
import { sharingScreens } from '#/features/sharing/screens';
import { shopScreens } from '#/features/shop/screens';
import { socialScreens } from '#/features/social/screens';
import { stickerScreens } from '#/features/sonic-stickers/screens';
import { statusScreens } from '#/features/status/screens';
import { wallScreens } from '#/features/wall/screens';
import { walletScreens } from '#/features/wallet/screens';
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
  ...predictionScreens,
  ...statusScreens,
  ...progressionScreens,
  ...notificationScreens,
  ...profileScreens,
  ...sharingScreens,
  ...leagueScreens,
  ...stickerScreens,
  ...shopScreens,
  ...settingsScreens,
  ...responsibleScreens,
} satisfies Ecrans;

/** Screens that both a visitor and a member can reach. */
export const sharedScreens: Ecrans = { ...legalScreens, ...devScreens };

type Registered = typeof guestScreens & typeof memberScreens & typeof legalScreens & typeof devScreens;

/** A route that is declared and has no screen is a type error here. */
export type RegisteredRoute = keyof Pick<Registered, keyof Routes>;

const all: Ecrans = { ...guestScreens, ...memberScreens, ...sharedScreens };
registerDoors(all);
