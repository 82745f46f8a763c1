import type { Feature } from '../base/feature.ts';
import { gifRoutes } from './gifRoutes.ts';
import { stickerRoutes } from './stickerRoutes.ts';

export const stickersFeature: Feature = { routes: [gifRoutes, stickerRoutes] };
