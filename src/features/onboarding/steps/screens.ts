import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

/** What a newcomer meets between the new account and the tabs, by route. */
export const stepScreens = {
  Username: lazyScreen(() => import('./username/UsernameScreen'), 'UsernameScreen', {
    shape: 'corridor',
    leadsTo: ['StartingBalance'],
  }),
  StartingBalance: lazyScreen(() => import('./balance/StartingBalanceScreen'), 'StartingBalanceScreen', {
    shape: 'corridor',
    leadsTo: ['FirstBet', 'NotificationsPrimer'],
  }),
  FirstBet: lazyScreen(() => import('./firstBet/FirstBetScreen'), 'FirstBetScreen', {
    shape: 'corridor',
    leadsTo: ['NotificationsPrimer'],
  }),
  NotificationsPrimer: lazyScreen(
    () => import('./notifications/NotificationsPrimerScreen'),
    'NotificationsPrimerScreen',
    { shape: 'corridor' },
  ),
} satisfies Ecrans;
