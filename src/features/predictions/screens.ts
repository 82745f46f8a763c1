import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const predictionScreens = {
  PredictionHistory: lazyScreen(() => import('./page/PronosticsScreen'), 'PronosticsScreen'),
  PredictionTiers: lazyScreen(() => import('./tiers/PredictionTiersScreen'), 'PredictionTiersScreen'),
} satisfies Ecrans;
