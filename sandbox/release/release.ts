import type { Context } from 'hono';
import { perWorld } from '../base/feature.ts';
import type { World } from '../base/world.ts';

export const RELEASE_STATES = ['current', 'offered', 'required'] as const;

/** Below and above whatever version the app has. */
const [OLD, NEW] = ['0.0.0', '9.0.0'];

const releaseIn = perWorld(() => ({ state: 'current' as (typeof RELEASE_STATES)[number] }));

export function publishRelease(world: World, state: unknown) {
  releaseIn(world).state = RELEASE_STATES.find((known) => known === state) ?? 'current';
}

/** Served beside the API's versions, and also during maintenance. */
export const serveVersion = (world: World) => (c: Context) => {
  const { state } = releaseIn(world);
  return c.json({
    mobile: {
      latestVersion: state === 'current' ? (c.req.header('x-app-version') ?? OLD) : NEW,
      minVersion: state === 'required' ? NEW : OLD,
      updateUrl: { android: 'https://www.zebrolan.example/android/zebrolan.apk' },
      releaseNotes: ['Les ligues ont leur course de saison', 'Les stickers sonores se coupent dans une vidéo'],
    },
  });
};
