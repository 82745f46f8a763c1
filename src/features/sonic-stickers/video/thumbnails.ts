/*
 * Takes still frames from a video for the filmstrip and for single pictures. Both hooks go through
 * one cache kept for the whole module, so a view that comes back finds its frames again. Their
 * effects stop showing results once the video or the times change.
 */
import { useEffect, useState } from 'react';
import { videoFrames } from '#/platform/videoFrames';
import type { VueDeBande } from './vueDeBande';

export const NOMBRE_VIGNETTES = 8;
const STRIP_QUALITY = 0.4;
const STILL_QUALITY = 0.7;
/** Lets a time that changes quickly settle. */
const STILL_DELAY_MS = 150;
const CACHE_SIZE = 96;

const cache = new Map<string, string>();

async function imageAt(uri: string, timeMs: number, quality: number) {
  // Times are grouped by tenths of a second: 2512 and 2549 both give 25, so the second gets the
  // picture taken for the first. Quality is part of the key to keep strip frames out of the large
  // still.
  const key = [quality, Math.round(timeMs / 100), uri].join('|');
  const known = cache.get(key);
  if (known) return known;
  const image = await videoFrames.frameAt(uri, Math.max(0, Math.round(timeMs)), quality);
  cache.set(key, image);
  // A Map lists its keys in the order they were added, so the first is the oldest. A hit does not
  // move its key.
  const [oldest] = cache.keys();
  if (oldest && cache.size > CACHE_SIZE) cache.delete(oldest);
  return image;
}

/** The middle of each of `count` equal slices. */
export function instantsDeLaVue({ debutMs, finMs }: VueDeBande, count = NOMBRE_VIGNETTES) {
  const span = finMs - debutMs;
  // Written as a negation so that NaN is turned away too.
  if (!(span > 0 && count > 0)) return [];
  // For 0 to 8000 and 8 slices, slice 2 gives 2.5 * 8000 / 8 = 2500.
  return Array.from({ length: count }, (_, slice) => Math.round(debutMs + ((slice + 0.5) * span) / count));
}

export const instantsDesVignettes = (seconds: number, count = NOMBRE_VIGNETTES) =>
  instantsDeLaVue({ debutMs: 0, finMs: seconds * 1000 }, count);

type Strip = readonly (string | null)[];

/** One frame at a time, from the left. Answers how to stop. */
function loadStrip(uri: string, vue: VueDeBande, show: (strip: Strip) => void) {
  let current = true;
  const moments = instantsDeLaVue(vue);
  const strip = moments.map((): string | null => null);
  const load = async () => {
    for (const [slot, moment] of moments.entries()) {
      strip[slot] = await imageAt(uri, moment, STRIP_QUALITY).catch(() => null);
      // Checked after the wait, so a stopped load shows nothing more and asks for no further
      // frame. The frame already under way still reaches the cache.
      if (!current) return;
      // A copy, since `strip` goes on being filled and React needs a new array to see a change.
      show([...strip]);
    }
  };
  void load();
  return () => {
    current = false;
  };
}

/** A slot is null until its picture is there, and stays so when that fails. */
export function useBandeDeVignettes(uri: string | null | undefined, { debutMs, finMs }: VueDeBande): Strip {
  const subject = `${debutMs}|${finMs}|${uri}`;
  const [loaded, setLoaded] = useState<{ subject: string; strip: Strip }>();
  useEffect(() => {
    if (uri) return loadStrip(uri, { debutMs, finMs }, (strip) => setLoaded({ subject, strip }));
  }, [uri, debutMs, finMs, subject]);
  if (!uri) return [];
  // Until the first frame of a new view arrives, the state still holds the old strip. Comparing
  // subjects shows empty slots instead of pictures from other times.
  return loaded?.subject === subject ? loaded.strip : instantsDeLaVue({ debutMs, finMs }).map(() => null);
}

/** The last picture stays until the next one is there. */
export function useImageFixe(uri: string | null | undefined, timeMs: number, active: boolean) {
  const [image, setImage] = useState<string | null>(null);
  useEffect(() => {
    if (!uri || !active) return;
    let current = true;
    const wait = setTimeout(async () => {
      const taken = await imageAt(uri, timeMs, STILL_QUALITY).catch(() => null);
      // A failed frame leaves the earlier picture in place.
      if (current && taken) setImage(taken);
    }, STILL_DELAY_MS);
    return () => {
      current = false;
      clearTimeout(wait);
    };
  }, [uri, timeMs, active]);
  return uri ? image : null;
}
