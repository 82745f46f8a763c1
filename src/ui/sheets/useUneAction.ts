import { useEffect, useState } from 'react';
import { useApresFermeture } from './useApresFermeture';

function creerTour() {
  let pris = false;
  return {
    /** False when something was chosen already. */
    prendre: () => {
      const libre = !pris;
      pris = true;
      return libre;
    },
    rendre: () => {
      pris = false;
    },
  };
}

/** A sheet does one thing for each opening, and does it once it has gone: hand it `apresDescente`. */
export function useUneAction(visible: boolean, onClose: () => void) {
  const [tour] = useState(creerTour);
  const { prevoir, faire: apresDescente } = useApresFermeture();
  useEffect(() => {
    if (!visible) return;
    tour.rendre();
    prevoir(null);
  }, [visible, tour, prevoir]);
  const fermerPuis = (action: () => void) => {
    prevoir(action);
    onClose();
  };
  return {
    ...tour,
    prevoir,
    apresDescente,
    fermerPuis,
    /** The press of a row. */
    choisir: (action: () => void) => {
      if (tour.prendre()) fermerPuis(action);
    },
  };
}
