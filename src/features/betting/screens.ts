import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const bettingScreens = {
  MyBets: lazyScreen(() => import('./myBets/MesParisEmpile'), 'MesParisEmpile'),
  BetDetail: lazyScreen(() => import('./detail/BetDetailScreen'), 'BetDetailScreen', { shape: 'detail' }),
  PreferencesPool: lazyScreen(() => import('./preferences/PreferencesPoolScreen'), 'PreferencesPoolScreen'),
} satisfies Ecrans;
