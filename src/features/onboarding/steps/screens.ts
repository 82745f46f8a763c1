import type { Ecrans } from '#/ui/navigation/screenTable';
import { StartingBalanceScreen } from './balance/StartingBalanceScreen';
import { FirstBetScreen } from './firstBet/FirstBetScreen';
import { NotificationsPrimerScreen } from './notifications/NotificationsPrimerScreen';
import { UsernameScreen } from './username/UsernameScreen';

/** What a newcomer meets between the new account and the tabs, by route. */
export const stepScreens = {
  Username: { getComponent: () => UsernameScreen },
  StartingBalance: { getComponent: () => StartingBalanceScreen },
  FirstBet: { getComponent: () => FirstBetScreen },
  NotificationsPrimer: { getComponent: () => NotificationsPrimerScreen },
} satisfies Ecrans;
