import { type ShortSound, sound } from '#/platform/sound';

let aime: ShortSound | undefined;
let clics: ShortSound[] = [];
let tour = 0;

/** For a like that was added, not for one taken back. */
export function playLikeSound() {
  try {
    aime ??= sound.load(require('#assets/sounds/like.wav'), { volume: 0.5 });
    aime.play();
  } catch {
    // A like counts without its sound.
  }
}

const chargerClic = () => sound.load(require('#assets/sounds/cran-reglette.wav'), { volume: 0.45 });

/** One notch of the ruler. Three players take turns, so that a quick drag cuts no click off. */
export function jouerClicReglette(actifs: boolean) {
  if (!actifs) return;
  try {
    if (clics.length === 0) clics = [chargerClic(), chargerClic(), chargerClic()];
    const clic = clics[tour % clics.length];
    tour += 1;
    clic?.play();
  } catch {
    // The ruler moves without its sound.
  }
}
