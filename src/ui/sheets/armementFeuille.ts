import { Dimensions, type LayoutChangeEvent } from 'react-native';
import { createStore } from '#/core/createStore';
import type { Glissade } from './glissadeFeuille';

/** Some phones never report a root as high as the screen: it counts as ready this long after the window is shown. */
export const FILET_RACINE_MS = 120;

export interface RappelsFeuille {
  /** Just before the sheet rises. */
  avantMontee?: (() => void) | undefined;
  /** Each time the sheet is to close, before it slides. */
  aLaFermeture?: (() => void) | undefined;
  /** Once a sheet that was shown has gone. */
  apresDescente?: (() => void) | undefined;
}

/**
 * When a sheet is mounted, when it rises and when it goes. It rises only once its window is on screen, the root in it
 * has its final size and the sheet is measured: before that it would jump.
 */
export function creerArmement(visibleAuDepart: boolean, glissade: Glissade) {
  const montee = createStore(visibleAuDepart);
  let rappels: RappelsFeuille = {};
  let demandee = visibleAuDepart;
  let fenetrePosee = false;
  let racinePrete = false;
  let hauteur = 0;
  let levee = false;
  let descenteDue = false;
  let filet: ReturnType<typeof setTimeout> | undefined;

  const essayerDeMonter = () => {
    if (!demandee || levee || !fenetrePosee || !racinePrete || hauteur <= 0) return;
    levee = true;
    rappels.avantMontee?.();
    glissade.ouvrir(hauteur);
  };
  const preparerRacine = () => {
    clearTimeout(filet);
    racinePrete = true;
    essayerDeMonter();
  };
  const finir = () => {
    clearTimeout(filet);
    fenetrePosee = false;
    racinePrete = false;
    hauteur = 0;
    montee.set(false);
    if (!descenteDue) return;
    descenteDue = false;
    rappels.apresDescente?.();
  };

  return {
    montee,
    /** False as soon as the sheet is on its way out. */
    estDemandee: () => demandee,

    suivre(suivants: RappelsFeuille) {
      rappels = suivants;
    },

    demander(visible: boolean) {
      if (visible) descenteDue = false;
      else if (demandee) descenteDue = true;
      demandee = visible;
      if (visible) {
        montee.set(true);
        essayerDeMonter();
        return;
      }
      const etaitLevee = levee;
      levee = false;
      rappels.aLaFermeture?.();
      if (etaitLevee) {
        glissade.fermer(finir);
      } else {
        glissade.cacher();
        finir();
      }
    },

    surFenetrePosee() {
      fenetrePosee = true;
      if (!racinePrete) {
        clearTimeout(filet);
        filet = setTimeout(preparerRacine, FILET_RACINE_MS);
      }
      essayerDeMonter();
    },

    surTailleRacine(event: LayoutChangeEvent) {
      if (racinePrete) return;
      const pleine = event.nativeEvent.layout.height >= Dimensions.get('screen').height - 1;
      if (fenetrePosee || pleine) preparerRacine();
    },

    surTailleFeuille(event: LayoutChangeEvent) {
      const mesuree = Math.round(event.nativeEvent.layout.height);
      if (mesuree <= 0) return;
      hauteur = mesuree;
      if (levee) glissade.ajusterHauteur(mesuree);
      essayerDeMonter();
    },

    surDisparition() {
      if (demandee) return;
      glissade.cacher();
      finir();
    },

    abandonner: () => clearTimeout(filet),
  };
}
