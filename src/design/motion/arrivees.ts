const FONDU = { from: { opacity: 0 }, to: { opacity: 1 } };
const PAR_LE_BAS = {
  from: { opacity: 0, transform: [{ translateY: 25 }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
};
const PAR_LA_DROITE = {
  from: { opacity: 0, transform: [{ translateX: 25 }] },
  to: { opacity: 1, transform: [{ translateX: 0 }] },
};

/**
 * How a view arrives, as a part of its style. The first screens use these rather than the entrances of the animation
 * library: the first of those loads all of them.
 */
const arrivee = (animationName: typeof FONDU) => (duree: number, delai: number) => ({
  animationName,
  animationDuration: duree,
  animationDelay: delai,
  animationTimingFunction: 'ease-in-out' as const,
  // Not to be seen while it waits.
  animationFillMode: 'backwards' as const,
});

export const arriveeEnFondu = arrivee(FONDU);
export const arriveeParLeBas = arrivee(PAR_LE_BAS);
export const arriveeParLaDroite = arrivee(PAR_LA_DROITE);
