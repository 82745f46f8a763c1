import { useEffect, useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { sound } from '#/platform/sound';
import { sonsAppActifs } from '#/ui/sounds/appSounds';
import { jouerClicReglette } from '#/ui/sounds/interfaceSounds';
import { vibrer } from '#/ui/touch/vibrer';
import { creerMoteur, type Reglages, type Vue } from './moteur';

function cran() {
  vibrer('cranReglette');
  jouerClicReglette(sonsAppActifs());
}

const UNE_FOIS_LA_PAGE_POSEE = 600;
let ouverte = false;

/** The first sound of all opens the audio output, which takes a moment: not in the middle of a drag. */
function ouvrirLaSortie() {
  if (ouverte || !sonsAppActifs()) return;
  ouverte = true;
  try {
    sound.load(require('#assets/sounds/cran-reglette.wav')).release();
  } catch {
    // The first click will try again.
  }
}

export function useReglette(reglages: Reglages) {
  const [vue, setVue] = useState<Vue>({ texte: null, ramenee: null });
  const [, setPoint] = useState(0);
  const [moteur] = useState(() =>
    creerMoteur(reglages, {
      montrer: (changes) => setVue((seen) => ({ ...seen, ...changes })),
      refaireLePoint: () => setPoint((count) => count + 1),
      cran,
      fermerClavier: Keyboard.dismiss,
    }),
  );
  useLayoutEffect(() => moteur.suivre(reglages));
  useEffect(() => moteur.arreter, [moteur]);
  const { retourCran } = reglages;
  useEffect(() => {
    if (!retourCran) return;
    const timer = setTimeout(ouvrirLaSortie, UNE_FOIS_LA_PAGE_POSEE);
    return () => clearTimeout(timer);
  }, [retourCran]);
  return { vue, moteur };
}
