/*
 * Gathers the sample sections of the catalogue into one ordered list. Each section module exports
 * a plain object, and the Exemple[] annotation checks its shape here.
 */
import type { ComponentType } from 'react';
import { attente } from './sections/attente';
import { avatars } from './sections/avatars';
import { boutons } from './sections/boutons';
import { choix } from './sections/choix';
import { etats } from './sections/etats';
import { listesVides } from './sections/listesVides';
import { montants } from './sections/montants';
import { pastilles } from './sections/pastilles';
import { premiereGeneration } from './sections/premiereGeneration';
import { verre } from './sections/verre';

export interface Exemple {
  titre: string;
  planche: string;
  /**
   * A component type, not an element: the samples may call hooks once they are mounted.
   */
  Exemples: ComponentType;
}

export const sections: Exemple[] = [
  boutons,
  pastilles,
  choix,
  montants,
  verre,
  avatars,
  etats,
  premiereGeneration,
  listesVides,
  attente,
];
