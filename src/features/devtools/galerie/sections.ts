import type { ComponentType } from 'react';
import { champs } from './sections/champs';
import { choix } from './sections/choix';
import { eventail } from './sections/eventail';
import { feuilles } from './sections/feuilles';
import { pages } from './sections/pages';
import { pastilles } from './sections/pastilles';
import { puces } from './sections/puces';
import { rangees } from './sections/rangees';

export interface Exemple {
  titre: string;
  recette: string;
  Exemples: ComponentType;
}

/** One file a family of controls, next to this one. */
export const sections: Exemple[] = [puces, choix, pastilles, champs, rangees, pages, feuilles, eventail];
