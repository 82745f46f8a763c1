import type { Feature } from '../base/feature.ts';

export const callsFeature: Feature = { routes: [] };
