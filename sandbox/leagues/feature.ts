import type { Feature } from '../base/feature.ts';
import { leagueRoutes } from './leagueRoutes.ts';

export const leaguesFeature: Feature = { routes: [leagueRoutes] };
