import type { Feature } from '../base/feature.ts';
import { bookmarkRoutes } from './bookmarkRoutes.ts';
import { commentRoutes } from './commentRoutes.ts';
import { feedLife } from './feedLife.ts';
import { feedRoutes } from './feedRoutes.ts';
import { hidingRoutes } from './hiding.ts';
import { postRoutes } from './postRoutes.ts';
import { uploadRoutes } from './uploadRoutes.ts';

export const feedFeature: Feature = {
  routes: [feedRoutes, postRoutes, commentRoutes, bookmarkRoutes, hidingRoutes, uploadRoutes],
  life: feedLife,
};
