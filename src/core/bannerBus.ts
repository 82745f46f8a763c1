import { createStore } from './createStore';
import { auFinDeSession } from './session/purge';

/** What a notification received while the app is open shows in it. */
export interface InAppBanner {
  id: string;
  type: string;
  titre: string;
  texte: string;
  acteur: { id: string; pseudo: string; photoUrl: string | null } | null;
  /** Opens the screen that the notification points to. */
  ouvrir: () => void;
}

type Ecouteur = (banniere: InAppBanner | null) => void;

export const DUREE_BANNIERE_MS = 5000;

let courante: InAppBanner | null = null;
const ecouteurs = new Set<Ecouteur>();
const comptes = { hotes: 0, relais: 0, modales: 0 };

/** Ceremonies wait for as long as it is true. */
export const modaleOuverte = createStore(false);

function compter(compte: keyof typeof comptes, pas: number) {
  comptes[compte] = Math.max(0, comptes[compte] + pas);
  modaleOuverte.set(comptes.modales > 0);
}

function declarer(compte: keyof typeof comptes) {
  compter(compte, 1);
  let tenu = true;
  return () => {
    if (!tenu) return;
    tenu = false;
    compter(compte, -1);
  };
}

/** A view that draws the banners. */
export const declarerHoteBanniere = () => declarer('hotes');
/** Whoever turns received notifications into banners. */
export const declarerRelaisBanniere = () => declarer('relais');
/** A modal window would cover the banner: the system shows notifications as long as one is open. */
export const enregistrerModaleOuverte = () => declarer('modales');

export const banniereDisponible = () => comptes.hotes > 0 && comptes.relais > 0 && comptes.modales === 0;

function publier(banniere: InAppBanner | null) {
  courante = banniere;
  for (const ecouteur of [...ecouteurs]) ecouteur(banniere);
}

export const montrerBanniere = (banniere: InAppBanner) => publier(banniere);

/** Closes the banner with this id, or any when none is named. A newer one stays. */
export function fermerBanniere(id?: string) {
  if (id === undefined || id === courante?.id) publier(null);
}

// It would open what was told to the last member.
auFinDeSession(() => fermerBanniere());

export const banniereCourante = () => courante;

export function abonnerBanniere(ecouteur: Ecouteur) {
  ecouteurs.add(ecouteur);
  return () => {
    ecouteurs.delete(ecouteur);
  };
}

export function reinitialiserBanniere() {
  courante = null;
  Object.assign(comptes, { hotes: 0, relais: 0, modales: 0 });
  modaleOuverte.reset();
  ecouteurs.clear();
}
