/** How many pages show nothing but a failure: the offline pill would only repeat them. */
let pannes = 0;
const ecouteurs = new Set<() => void>();

function prevenir() {
  for (const ecouteur of [...ecouteurs]) ecouteur();
}

export function signalerPannePleinEcran() {
  pannes++;
  prevenir();
  let signalee = true;
  return () => {
    if (!signalee) return;
    signalee = false;
    pannes = Math.max(0, pannes - 1);
    prevenir();
  };
}

export function sAbonnerPannePleinEcran(ecouteur: () => void) {
  ecouteurs.add(ecouteur);
  return () => {
    ecouteurs.delete(ecouteur);
  };
}

export const pannePleinEcranVisible = () => pannes > 0;

export function reinitialiserPannePleinEcran() {
  pannes = 0;
  ecouteurs.clear();
}
