/*
 * Collects the gallery sections into the list that the gallery screen maps over. The array sets
 * the order on the page, while the imports are merely alphabetical. Some modules export two
 * sections, a current and a "classiques" one, and these are listed separately. A new section needs
 * both its import and its place in the array to appear.
 */
import type { ComponentType } from 'react';
import { accueil } from './sections/accueil';
import { actionsDuChat } from './sections/actionsDuChat';
import { affiche } from './sections/affiche';
import { boutons } from './sections/boutons';
import { bulles, bullesClassiques } from './sections/bulles';
import { cartes } from './sections/cartes';
import { ceremonies } from './sections/ceremonies';
import { champs } from './sections/champs';
import { choix } from './sections/choix';
import { choixEvenement } from './sections/choixEvenement';
import { composer } from './sections/composer';
import { couloir } from './sections/couloir';
import { estimation } from './sections/estimation';
import { evenements } from './sections/evenements';
import { eventail } from './sections/eventail';
import { feuilles } from './sections/feuilles';
import { issues } from './sections/issues';
import { issuesClassiques } from './sections/issuesClassiques';
import { klashs } from './sections/klashs';
import { leagueSettings } from './sections/leagueSettings';
import { ligues } from './sections/ligues';
import { mesParis } from './sections/mesParis';
import { mouvements } from './sections/mouvements';
import { niveaux } from './sections/niveaux';
import { pageEvenement } from './sections/pageEvenement';
import { pages } from './sections/pages';
import { pari } from './sections/pari';
import { partage } from './sections/partage';
import { pastilles } from './sections/pastilles';
import { pronostics } from './sections/pronostics';
import { publications, publicationsClassiques } from './sections/publications';
import { puces } from './sections/puces';
import { rangees } from './sections/rangees';
import { reglette } from './sections/reglette';
import { suggestions } from './sections/suggestions';

/**
 * The array annotation checks the imported objects against this shape, so a module that lacks a
 * field fails at type-check in this list.
 */
export interface Exemple {
  /**
   * Serves as heading and as React key in the gallery, so it must differ from one section to the
   * next.
   */
  titre: string;
  /**
   * Shown under the heading in a quieter colour.
   */
  recette: string;
  /**
   * Mounted without props, so it has to bring its own sample data and state.
   */
  Exemples: ComponentType;
}

/** One file a family of controls, next to this one. */
export const sections: Exemple[] = [
  boutons,
  issues,
  reglette,
  puces,
  choix,
  pastilles,
  champs,
  rangees,
  pages,
  feuilles,
  eventail,
  evenements,
  estimation,
  choixEvenement,
  ligues,
  leagueSettings,
  issuesClassiques,
  couloir,
  cartes,
  pari,
  pageEvenement,
  mesParis,
  mouvements,
  ceremonies,
  bulles,
  bullesClassiques,
  actionsDuChat,
  publications,
  publicationsClassiques,
  klashs,
  composer,
  suggestions,
  partage,
  affiche,
  niveaux,
  pronostics,
  accueil,
];
