import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const bettingScreens = {
  MyBets: lazyScreen(() => import('./myBets/MesParisEmpile'), 'MesParisEmpile', { leadsTo: ['BetDetail'] }),
  BetDetail: lazyScreen(() => import('./detail/BetDetailScreen'), 'BetDetailScreen', {
    shape: 'detail',
    leadsTo: ['EventDetail', 'MyBets'],
  }),
  PreferencesPool: lazyScreen(() => import('./preferences/PreferencesPoolScreen'), 'PreferencesPoolScreen'),
} satisfies Ecrans;
