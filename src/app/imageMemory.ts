import { Image } from 'expo-image';

/** True when the pictures kept in memory were let go. */
export async function clearImageMemoryCacheOnBackground(): Promise<boolean> {
  try {
    return await Image.clearMemoryCache();
  } catch {
    return false;
  }
}

/** A phone in a pocket keeps no pictures: some finish loading after the app has left, so it is asked three times. */
export function clearImagesInBackground() {
  clearImageMemoryCacheOnBackground();
  for (const delay of [1500, 4000]) setTimeout(clearImageMemoryCacheOnBackground, delay);
}
