import { useEffect, useLayoutEffect, useState } from 'react';
import { useStore } from '#/core/createStore';
import { creerArmement, type RappelsFeuille } from './armementFeuille';
import { useGlissadeFeuille } from './useGlissadeFeuille';

interface OptionsArmement extends RappelsFeuille {
  visible: boolean;
  /** How far below its place the sheet waits until it is measured: the height of the window. */
  horsChamp: number;
  /** When iOS takes the window down; Android has the one way. */
  demontageIos?: 'immediat' | 'surDisparition';
}

/** Tells a sheet in a window of its own when to be there, and carries it in and out. */
export function useArmementFeuille(options: OptionsArmement) {
  const { visible, horsChamp, avantMontee, aLaFermeture, apresDescente } = options;
  const glissade = useGlissadeFeuille(horsChamp);
  const [armement] = useState(() => creerArmement(visible, glissade));
  const montee = useStore(armement.montee);

  useLayoutEffect(() => armement.suivre({ avantMontee, aLaFermeture, apresDescente }));
  useLayoutEffect(() => armement.demander(visible), [armement, visible]);
  useEffect(() => armement.abandonner, [armement]);

  const { estDemandee, surFenetrePosee, surTailleRacine, surTailleFeuille, surDisparition } = armement;
  return {
    montee,
    visibleModale: montee,
    glissade,
    /** Asks the owner for something, unless the sheet is leaving already: the second press would hit what comes next. */
    siDemandee: (demande: () => void) => {
      if (estDemandee()) demande();
    },
    surFenetrePosee,
    surTailleRacine,
    surTailleFeuille,
    surDisparition,
  };
}
