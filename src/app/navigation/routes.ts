import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Onglet, OngletParams } from '#/core/navigation/tabRequests';

export type MainFlowRoutes = {
  MainTabs: { tab?: Onglet; ongletParams?: OngletParams } | undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Splash: undefined;
      MainFlow: NavigatorScreenParams<MainFlowRoutes> | undefined;
    }
  }
}
