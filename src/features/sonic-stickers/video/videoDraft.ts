import { normaliserTags } from '#/features/sonic-stickers/creation/creationRules';
import type { VideoConversionRequest } from '#/features/sonic-stickers/creationApi';
import type { Cadre } from './cadre';
import { refusDeLaVideo, type VideoChoisie } from './chosenVideo';
import { type Extrait, extraitParDefaut, fonduBorne, parametresDEnvoi } from './extrait';
import type { VideoFacts } from './player/LecteurVideo';
import { FONDU_S, type ReglagesSonores, SOUND_AS_IT_IS } from './trim/soundSettings';

/** A video, and what the member makes of it. */
export interface VideoDraft {
  video: VideoChoisie;
  /** Why the video can't be used, as far as the picker could tell. */
  refusal: ReturnType<typeof refusDeLaVideo>;
  extrait: Extrait;
  cadre: Cadre | null;
  son: ReglagesSonores;
}

export const draftOf = (video: VideoChoisie, surTelephone: boolean): VideoDraft => ({
  video,
  refusal: refusDeLaVideo(video, surTelephone),
  extrait: extraitParDefaut(video.dureeMs),
  cadre: null,
  son: SOUND_AS_IT_IS,
});

/** The player knows the picture's size better than the picker; its length counts only where the picker gave none. */
export function withPlayerFacts(draft: VideoDraft, facts: VideoFacts): VideoDraft {
  const { video } = draft;
  return {
    ...draft,
    extrait: video.dureeMs === 0 && facts.dureeMs > 0 ? extraitParDefaut(facts.dureeMs) : draft.extrait,
    video: {
      ...video,
      dureeMs: video.dureeMs > 0 ? video.dureeMs : facts.dureeMs,
      largeur: facts.largeur > 0 ? facts.largeur : video.largeur,
      hauteur: facts.hauteur > 0 ? facts.hauteur : video.hauteur,
    },
  };
}

export function requestOf(draft: VideoDraft, name: string, typedTags: string): VideoConversionRequest {
  const { video, extrait, cadre, son } = draft;
  const { tags } = normaliserTags(typedTags);
  const fade = fonduBorne(FONDU_S, extrait);
  return {
    videoUri: video.uri,
    name: name.trim(),
    ...(tags.length > 0 && { tags }),
    ...(video.mimeType && { mimeType: video.mimeType }),
    ...(video.fileName && { fileName: video.fileName }),
    ...parametresDEnvoi(extrait, video.dureeMs),
    extraitMs: extrait,
    ...(cadre && { recadrage: cadre }),
    fondus: { entree: son.fonduEntree ? fade : 0, sortie: son.fonduSortie ? fade : 0 },
    volume: son.volume,
  };
}
