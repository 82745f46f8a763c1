import { authFeature } from './auth/feature.ts';
import type { Feature } from './base/feature.ts';
import { bettingFeature } from './betting/feature.ts';
import { callsFeature } from './calls/feature.ts';
import { challengesFeature } from './challenges/feature.ts';
import { chatFeature } from './chat/feature.ts';
import { deletionFeature } from './deletion/feature.ts';
import { eventChatFeature } from './eventChat/feature.ts';
import { eventsFeature } from './events/feature.ts';
import { feedFeature } from './feed/feature.ts';
import { leaguesFeature } from './leagues/feature.ts';
import { membersFeature } from './members/feature.ts';
import { notificationsFeature } from './notifications/feature.ts';
import { predictionsFeature } from './predictions/feature.ts';
import { progressionFeature } from './progression/feature.ts';
import { responsibleFeature } from './responsible/feature.ts';
import { settingsFeature } from './settings/feature.ts';
import { shopFeature } from './shop/feature.ts';
import { socialFeature } from './social/feature.ts';
import { statusFeature } from './status/feature.ts';
import { stickersFeature } from './stickers/feature.ts';
import { syncFeature } from './sync/feature.ts';
import { wallFeature } from './wall/feature.ts';
import { walletFeature } from './wallet/feature.ts';

/** One folder a feature. They are seeded in this order, and the first route that fits a request answers it. */
export const FEATURES: Feature[] = [
  authFeature,
  eventsFeature,
  eventChatFeature,
  bettingFeature,
  wallFeature,
  shopFeature,
  feedFeature,
  predictionsFeature,
  socialFeature,
  challengesFeature,
  chatFeature,
  callsFeature,
  stickersFeature,
  leaguesFeature,
  walletFeature,
  statusFeature,
  progressionFeature,
  notificationsFeature,
  responsibleFeature,
  deletionFeature,
  membersFeature,
  settingsFeature,
  syncFeature,
];
