import type { Feature } from '../base/feature.ts';
import { conversationRoutes } from './conversationRoutes.ts';

export const chatFeature: Feature = { routes: [conversationRoutes] };
