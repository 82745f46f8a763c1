import type { Feature } from '../base/feature.ts';
import { betRoutes } from './betRoutes.ts';
import { matchChatRoutes } from './matchChatRoutes.ts';
import { pushHappenings } from './pushes.ts';

export const bettingFeature: Feature = { routes: [betRoutes, matchChatRoutes], pushes: pushHappenings };
