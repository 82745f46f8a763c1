import type { Feature } from '../base/feature.ts';
import { notifyOfBets } from './betNews.ts';
import { notificationRoutes } from './notificationRoutes.ts';
import { filePastNews } from './pastNews.ts';

export const notificationsFeature: Feature = { routes: [notificationRoutes], seed: filePastNews, pushes: notifyOfBets };
