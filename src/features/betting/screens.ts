import { BetDetailScreen } from './detail/BetDetailScreen';
import { MesParisEmpile } from './myBets/MesParisEmpile';
import { PreferencesPoolScreen } from './preferences/PreferencesPoolScreen';

export const bettingScreens = {
  MyBets: { getComponent: () => MesParisEmpile },
  BetDetail: { getComponent: () => BetDetailScreen },
  PreferencesPool: { getComponent: () => PreferencesPoolScreen },
};
