import type { Feature } from '../base/feature.ts';
import { walletRoutes } from './walletRoutes.ts';

export const walletFeature: Feature = { routes: [walletRoutes] };
