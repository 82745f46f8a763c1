import { Animated, Platform } from 'react-native';
import { motion } from '#/design/motion/motion';
import { mouvementReduit } from '#/design/motion/useMouvementReduit';

/** Fade in and out of what would otherwise slide, in milliseconds. */
export const DUREE_FONDU_REDUIT = 150;

/** How long the speed of the finger is remembered for the slide that it causes. */
export const DELAI_ELAN_MS = 500;

/** An opening slide that never begins, or whose end is never reported, is over by then. */
const MONTEE_MAX_MS = 1000;

/** Drives a value on the UI thread from its creation. A browser has the one thread only. */
export const NATIVE_DES_LA_CREATION = { useNativeDriver: Platform.OS !== 'web' };

const { glissadeOuverture, glissadeFermeture } = motion.spring;

/** Points per second downwards, as whole slides per second: closing lowers the progress. */
export function vitesseEnTrajets(vitesse: number, trajet: number) {
  if (trajet <= 0 || vitesse === 0 || !Number.isFinite(vitesse)) return 0;
  return -vitesse / trajet;
}

export type Glissade = ReturnType<typeof creerGlissade>;

/** The way of one sheet into the window and out of it. `horsChamp` is how far below it waits until it is measured. */
export function creerGlissade(horsChamp: number) {
  const progres = new Animated.Value(0, NATIVE_DES_LA_CREATION);
  const trajet = new Animated.Value(horsChamp, NATIVE_DES_LA_CREATION);
  const fondu = new Animated.Value(0, NATIVE_DES_LA_CREATION);
  const reste = Animated.subtract(1, progres);

  let trajetActuel = horsChamp;
  let enFermeture = false;
  /** Since when the opening slide has been awaited, or on its way. */
  let montee: number | undefined;
  let elan: { vitesse: number; a: number } | undefined;
  let enCours: Animated.CompositeAnimation | undefined;

  const arreter = () => {
    enCours?.stop();
    enCours = undefined;
    montee = undefined;
  };
  const poserTrajet = (hauteur: number) => {
    trajetActuel = hauteur;
    trajet.setValue(hauteur);
  };
  const animer = (vers: 0 | 1, ressort: Omit<Animated.SpringAnimationConfig, 'toValue' | 'useNativeDriver'>) => {
    const reduit = mouvementReduit();
    fondu.setValue(reduit ? 1 : 0);
    enCours = reduit
      ? Animated.timing(progres, { toValue: vers, duration: DUREE_FONDU_REDUIT, ...NATIVE_DES_LA_CREATION })
      : Animated.spring(progres, { ...ressort, toValue: vers, ...NATIVE_DES_LA_CREATION });
    return enCours;
  };

  return {
    translateY: Animated.multiply(Animated.multiply(reste, trajet), Animated.subtract(1, fondu)),
    opaciteFeuille: Animated.subtract(1, Animated.multiply(fondu, reste)),
    opaciteVoile: progres,

    /** Slides up over `hauteur`, or back up from where a closing has come to. */
    ouvrir(hauteur: number) {
      arreter();
      elan = undefined;
      if (!enFermeture) {
        poserTrajet(hauteur);
        progres.setValue(0);
      }
      enFermeture = false;
      const debut = performance.now();
      montee = debut;
      animer(1, glissadeOuverture).start(() => {
        if (montee === debut) montee = Number.NEGATIVE_INFINITY;
      });
    },

    /** Whether it has still to come up. A slow phone shows the window long before the sheet begins to slide. */
    monte() {
      montee ??= performance.now();
      return performance.now() - montee < MONTEE_MAX_MS;
    },

    /** Slides down with the speed of the finger. `fin` isn't called when something else takes over on the way. */
    fermer(fin: () => void) {
      arreter();
      enFermeture = true;
      const vitesse = elan && Date.now() - elan.a <= DELAI_ELAN_MS ? elan.vitesse : 0;
      elan = undefined;
      const velocity = vitesseEnTrajets(vitesse, trajetActuel);
      const descente = animer(0, { ...glissadeFermeture, velocity });
      descente.start(({ finished }) => {
        // The end of a slide may still be on its way from the UI thread when the sheet is opened again.
        if (!finished || enCours !== descente) return;
        enFermeture = false;
        poserTrajet(horsChamp);
        fin();
      });
    },

    cacher() {
      arreter();
      enFermeture = false;
      elan = undefined;
      progres.setValue(0);
      poserTrajet(horsChamp);
    },

    ajusterHauteur(hauteur: number) {
      if (!enFermeture) poserTrajet(hauteur);
    },

    /** What the finger gives the next closing: points per second, downwards. */
    transmettreElan(vitesse: number) {
      elan = { vitesse: Math.max(0, vitesse), a: Date.now() };
    },

    /** The window changed its size. */
    suivreHorsChamp(distance: number) {
      horsChamp = distance;
    },
  };
}
