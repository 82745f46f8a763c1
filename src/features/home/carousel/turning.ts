import { createStore } from '#/core/createStore';

/** In ms. */
export const DEFILEMENT_UNE = { intervalle: 5000, duree: 700, recalage: 250, annulation: 120 } as const;

/** Once the member has touched a carousel, none turns by itself any more. */
export const arretDeLaUne = createStore(false);

export const relancerLaUne = () => arretDeLaUne.reset();

/** A copy of the first page follows the last, so that the way round has no seam. */
export function pagesDuRail<E>(evenements: readonly E[]) {
  const pages = evenements.map((evenement) => ({ evenement, copie: false }));
  const [premiere] = pages;
  return premiere && pages.length > 1 ? [...pages, { ...premiere, copie: true }] : pages;
}

interface Tourniquet {
  /** A finger or a drag is on it. */
  estTenu: () => boolean;
  dernierContact: () => number;
  estVisible: () => Promise<boolean>;
  tourner: () => void;
}

/** Turns the pages whenever nobody is at them and they can be seen. Answers how to stop. */
export function faireTourner({ estTenu, dernierContact, estVisible, tourner }: Tourniquet) {
  const { intervalle, duree } = DEFILEMENT_UNE;
  let fini = false;
  let timer = setTimeout(essayer, intervalle);

  function dans(ms: number) {
    timer = setTimeout(essayer, ms);
  }

  async function essayer() {
    if (estTenu()) return dans(intervalle);
    const repos = Date.now() - dernierContact();
    if (repos < intervalle) return dans(intervalle - repos);
    const visible = await estVisible().catch(() => false);
    if (fini || arretDeLaUne.read()) return;
    if (!visible || estTenu()) return dans(intervalle);
    tourner();
    dans(duree + intervalle);
  }

  return () => {
    fini = true;
    clearTimeout(timer);
  };
}
