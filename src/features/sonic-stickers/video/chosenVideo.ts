import type { PickedVideo } from '#/platform/videoPicker';
import { MIN_EXTRAIT_MS } from './extrait';
import { MAX_VIDEO_BYTES, MAX_VIDEO_BYTES_TELEPHONE } from './limits';

/** A figure that isn't known is 0; a weight, null. */
export interface VideoChoisie {
  uri: string;
  dureeMs: number;
  fileName: string | null;
  mimeType: string | null;
  largeur: number;
  hauteur: number;
  /** Bytes. */
  poids: number | null;
}

export const FORMATS_VIDEO_ACCEPTES = ['video/mp4', 'video/quicktime', 'video/webm'];

export const chosenFrom = ({
  uri,
  durationMs,
  fileName,
  mimeType,
  width,
  height,
  bytes,
}: PickedVideo): VideoChoisie => ({
  uri,
  dureeMs: Math.max(0, Math.round(durationMs)),
  fileName,
  mimeType,
  largeur: width,
  hauteur: height,
  poids: bytes,
});

export const heaviestVideo = (surTelephone: boolean) => (surTelephone ? MAX_VIDEO_BYTES_TELEPHONE : MAX_VIDEO_BYTES);

/** What isn't known of a video never refuses it. */
export function refusDeLaVideo({ mimeType, poids, dureeMs }: VideoChoisie, surTelephone = false) {
  if (mimeType && !FORMATS_VIDEO_ACCEPTES.includes(mimeType.toLowerCase())) return 'format';
  if (poids !== null && poids > heaviestVideo(surTelephone)) return 'trop_lourde';
  return dureeMs > 0 && dureeMs < MIN_EXTRAIT_MS ? 'trop_courte' : null;
}
