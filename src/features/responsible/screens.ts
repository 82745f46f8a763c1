import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const responsibleScreens = {
  JeuResponsableScreen: lazyScreen(() => import('./JeuResponsableScreen'), 'JeuResponsableScreen'),
} satisfies Ecrans;
