import type { ComponentType } from 'react';
import { actionsDuChat } from './sections/actionsDuChat';
import { boutons } from './sections/boutons';
import { bulles, bullesClassiques } from './sections/bulles';
import { cartes } from './sections/cartes';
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
import { mesParis } from './sections/mesParis';
import { mouvements } from './sections/mouvements';
import { pageEvenement } from './sections/pageEvenement';
import { pages } from './sections/pages';
import { pari } from './sections/pari';
import { pastilles } from './sections/pastilles';
import { publications, publicationsClassiques } from './sections/publications';
import { puces } from './sections/puces';
import { rangees } from './sections/rangees';
import { reglette } from './sections/reglette';
import { suggestions } from './sections/suggestions';

export interface Exemple {
  titre: string;
  recette: string;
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
  issuesClassiques,
  couloir,
  cartes,
  pari,
  pageEvenement,
  mesParis,
  mouvements,
  bulles,
  bullesClassiques,
  actionsDuChat,
  publications,
  publicationsClassiques,
  klashs,
  composer,
  suggestions,
];
