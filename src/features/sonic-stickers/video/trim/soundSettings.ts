/** Seconds. */
export const FONDU_S = 0.5;
/** In percent of the video's own loudness. */
export const VOLUMES = [50, 100, 150, 200];

export interface ReglagesSonores {
  fonduEntree: boolean;
  fonduSortie: boolean;
  volume: number;
}

export const SOUND_AS_IT_IS: ReglagesSonores = { fonduEntree: false, fonduSortie: false, volume: 100 };
