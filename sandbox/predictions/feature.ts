import type { Feature } from '../base/feature.ts';
import { freePredictionRoutes } from './freePredictionRoutes.ts';
import { predictionRoutes } from './predictionRoutes.ts';

export const predictionsFeature: Feature = { routes: [freePredictionRoutes, predictionRoutes] };
