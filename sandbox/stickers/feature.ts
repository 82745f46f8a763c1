import type { Feature } from '../base/feature.ts';
import { authoringRoutes } from './authoringRoutes.ts';
import { conversionRoutes } from './conversionRoutes.ts';
import { gifRoutes } from './gifRoutes.ts';
import { marketRoutes } from './marketRoutes.ts';
import { reviewLife } from './packs.ts';
import { stickerRoutes } from './stickerRoutes.ts';

export const stickersFeature: Feature = {
  routes: [gifRoutes, conversionRoutes, stickerRoutes, marketRoutes, authoringRoutes],
  life: reviewLife,
};
