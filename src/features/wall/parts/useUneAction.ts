import { useEffect, useState } from 'react';

function creerTour() {
  let pris = false;
  let suite: (() => void) | null = null;
  return {
    /** False when something was chosen already. */
    prendre: () => {
      const libre = !pris;
      pris = true;
      return libre;
    },
    rendre: () => {
      pris = false;
      suite = null;
    },
    prevoir: (action: () => void) => {
      suite = action;
    },
    apresDescente: () => {
      const action = suite;
      suite = null;
      action?.();
    },
  };
}

/** A sheet does one thing for each opening, and does it once it has gone: hand it `apresDescente`. */
export function useUneAction(visible: boolean, onClose: () => void) {
  const [tour] = useState(creerTour);
  useEffect(() => {
    if (visible) tour.rendre();
  }, [visible, tour]);
  const fermerPuis = (action: () => void) => {
    tour.prevoir(action);
    onClose();
  };
  return {
    ...tour,
    fermerPuis,
    /** The press of a row. */
    choisir: (action: () => void) => {
      if (tour.prendre()) fermerPuis(action);
    },
  };
}
