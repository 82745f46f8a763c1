import type { Feature } from '../base/feature.ts';

export const shopFeature: Feature = { routes: [] };
