import { motion } from '#/design/motion/motion';

export interface DialState {
  phase: 'ferme' | 'ouvert' | 'fermeture';
  /** Rises with each change: what an earlier closing reports late no longer counts. */
  jeton: number;
}

export type ActionDuDial = { type: 'ouvrir' | 'fermer' | 'fermerNet' } | { type: 'finFermeture'; jeton: number };

export const ETAT_DIAL_INITIAL: DialState = { phase: 'ferme', jeton: 0 };

/** Ends the closing when nobody reports the end of its animation. */
export const FILET_FIN_FERMETURE_MS = motion.fenetre.reduire + 100;

const SUITES: Record<ActionDuDial['type'], Partial<Record<DialState['phase'], DialState['phase']>>> = {
  ouvrir: { ferme: 'ouvert', fermeture: 'ouvert' },
  fermer: { ouvert: 'fermeture' },
  fermerNet: { ouvert: 'ferme', fermeture: 'ferme' },
  finFermeture: { fermeture: 'ferme' },
};

export function transitionDial(state: DialState, action: ActionDuDial): DialState {
  const phase = SUITES[action.type][state.phase];
  if (!phase || (action.type === 'finFermeture' && action.jeton !== state.jeton)) return state;
  return { phase, jeton: state.jeton + 1 };
}

export const modalMonte = ({ phase }: DialState) => phase !== 'ferme';

const SEUIL_FONDU = motion.fenetre.fondu;

/** The window on its way out of the button: its centre lies at the origin, in the frame of the window. */
export function geometrieFenetre(
  p: number,
  largeur: number,
  hauteur: number,
  origineX: number,
  origineY: number,
  coteBouton: number,
) {
  'worklet';
  if (largeur <= 0 || hauteur <= 0) return { translateX: 0, translateY: 0, scale: 1, opacite: 0 };
  const reste = 1 - p;
  const depart = Math.min(1, coteBouton / Math.max(largeur, hauteur));
  return {
    translateX: (origineX - largeur / 2) * reste,
    translateY: (origineY - hauteur / 2) * reste,
    scale: depart + (1 - depart) * p,
    opacite: Math.min(1, Math.max(0, p / SEUIL_FONDU)),
  };
}
