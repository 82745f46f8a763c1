import type { Feature } from '../base/feature.ts';
import { freePredictionRoutes } from './freePredictionRoutes.ts';
import { tellResults } from './news.ts';
import { predictionRoutes } from './predictionRoutes.ts';

export const predictionsFeature: Feature = { routes: [freePredictionRoutes, predictionRoutes], pushes: tellResults };
