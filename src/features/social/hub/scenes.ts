import type { ComponentType } from 'react';
import type { SocialIntent } from '#/core/navigation/tabRequests';
import { DiscussionsTab } from '#/features/discussions/DiscussionsTab';
import { FeedTab } from '#/features/feed/screen/FeedTab';
import { OngletDefis } from '#/features/social/challenges/scene/OngletDefis';
import { DiscoverScene } from '#/features/social/discovery/DiscoverScene';
import type { SceneProps } from '#/features/social/sceneProps';
import { ORDRE_ONGLETS_SOCIAL, type SceneKey } from './transitionScenes';

/** A scene that isn't listed has no tab. */
export const SCENES: Partial<Record<SceneKey, ComponentType<SceneProps>>> = {
  feed: FeedTab,
  discussions: DiscussionsTab,
  decouvrir: DiscoverScene,
  challenges: OngletDefis,
};

export const SCENE_KEYS = ORDRE_ONGLETS_SOCIAL.filter((key) => SCENES[key]);

export const SCENE_OF_INTENT: Record<SocialIntent, SceneKey> = {
  mur: 'feed',
  ligues: 'discussions',
  challenges: 'challenges',
};
