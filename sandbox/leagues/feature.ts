import type { Feature } from '../base/feature.ts';

export const leaguesFeature: Feature = { routes: [] };
