import type { ComponentType } from 'react';
import { boutons } from './sections/boutons';
import { cartes } from './sections/cartes';
import { champs } from './sections/champs';
import { choix } from './sections/choix';
import { choixEvenement } from './sections/choixEvenement';
import { couloir } from './sections/couloir';
import { estimation } from './sections/estimation';
import { evenements } from './sections/evenements';
import { eventail } from './sections/eventail';
import { feuilles } from './sections/feuilles';
import { issues } from './sections/issues';
import { issuesClassiques } from './sections/issuesClassiques';
import { mesParis } from './sections/mesParis';
import { pageEvenement } from './sections/pageEvenement';
import { pages } from './sections/pages';
import { pari } from './sections/pari';
import { pastilles } from './sections/pastilles';
import { puces } from './sections/puces';
import { rangees } from './sections/rangees';
import { reglette } from './sections/reglette';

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
];
