import type { Klash } from '#/features/wall/klash';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      StatusViewer: { userId: string; initialStatusId?: string };
      CreateStatus: { klash?: Klash } | undefined;
      StatusListScreen: undefined;
      StatusArchiveScreen: undefined;
    }
  }
}
