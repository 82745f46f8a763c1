import type { Feature } from '../base/feature.ts';

export const wallFeature: Feature = { routes: [] };
