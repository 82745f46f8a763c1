import type { Feature } from '../base/feature.ts';
import { restraintRoutes } from './restraintRoutes.ts';

export const responsibleFeature: Feature = { routes: [restraintRoutes] };
