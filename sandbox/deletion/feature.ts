import type { Feature } from '../base/feature.ts';
import { deletionRoutes } from './deletionRoutes.ts';

export const deletionFeature: Feature = { routes: [deletionRoutes] };
