import type { Feature } from '../base/feature.ts';
import { bookmarkRoutes } from './bookmarkRoutes.ts';

export const feedFeature: Feature = { routes: [bookmarkRoutes] };
