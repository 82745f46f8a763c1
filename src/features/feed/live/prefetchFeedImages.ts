import { Image } from 'expo-image';
import { auFinDeSession } from '#/core/session/purge';
import { appState } from '#/platform/appState';

const PREFETCH_THROTTLE_MS = 500;
const PREFETCH_BATCH_MAX = 10;
const PREFETCH_MEMORY_MAX = 300;

const fetched = new Set<string>();
let lastAt = 0;

/** Warms the image cache with what is about to scroll into view, slowly enough for a fast scroll. */
export function prefetchFeedImages(urls: readonly (string | null | undefined)[]) {
  if (appState.current() !== 'active' || Date.now() - lastAt < PREFETCH_THROTTLE_MS) return;
  const fresh = urls.filter((url): url is string => typeof url === 'string' && url !== '' && !fetched.has(url));
  const batch = [...new Set(fresh)].slice(0, PREFETCH_BATCH_MAX);
  if (batch.length === 0) return;
  lastAt = Date.now();
  if (fetched.size > PREFETCH_MEMORY_MAX) fetched.clear();
  for (const url of batch) fetched.add(url);
  Image.prefetch(batch, 'memory-disk').catch(() => {});
}

export function resetFeedImagePrefetchCache() {
  fetched.clear();
  lastAt = 0;
}

auFinDeSession(resetFeedImagePrefetchCache);
