import { motion } from '#/design/motion/motion';

const { retrecir, pause, grandir } = motion.splash;
const easeWorklet = retrecir.courbe;

/** When the app starts to show through the mark, in milliseconds. */
export const DEBUT_CROISSANCE = retrecir.duree + pause;
export const DUREE_SPLASH = DEBUT_CROISSANCE + grandir.duree;
const PORTEE_LOG = Math.log(grandir.echelle / retrecir.echelle);

interface EtatSplash {
  /** Scale of the whole square. */
  echelle: number;
  /** Opacity of the cover that keeps the app hidden. */
  plein: number;
  /** Opacity of the black that fills the hole in the shape of the mark. */
  voile: number;
  /** Opacity of the mark itself. */
  logo: number;
}

/** The opening, `t` milliseconds after its start: it shrinks, holds, then grows past the edges of the screen. */
export function etatSplash(t: number): EtatSplash {
  'worklet';
  if (t < DEBUT_CROISSANCE) {
    return { echelle: 1 - (1 - retrecir.echelle) * easeWorklet(t / retrecir.duree), plein: 1, voile: 1, logo: 1 };
  }
  const g = Math.min(1, (t - DEBUT_CROISSANCE) / grandir.duree);
  return {
    echelle: retrecir.echelle * Math.exp(PORTEE_LOG * g ** grandir.exposant),
    plein: 0,
    voile: 1 - g,
    logo: 1 - g ** 4,
  };
}
