import type { Feature } from '../base/feature.ts';

export const stickersFeature: Feature = { routes: [] };
