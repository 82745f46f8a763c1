import type { Feature } from '../base/feature.ts';
import { eventChatRoutes, openEventChat } from './eventChatRoutes.ts';

export const eventChatFeature: Feature = { routes: [eventChatRoutes], socket: openEventChat };
