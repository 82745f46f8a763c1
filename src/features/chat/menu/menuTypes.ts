import type { ReactNode } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { MesureVue } from '#/ui/motion/mesurerVue';

/** From the top left of the screen, the status bar included. */
export type CadreEcran = MesureVue;

export interface Size {
  largeur: number;
  hauteur: number;
}

export interface MesuresDeBulle {
  rangee: CadreEcran;
  /** What is lifted, usually the bubble. */
  cible: CadreEcran;
}

/** The edge of the lifted item with which the pill and the list line up. */
export type Ancrage = 'gauche' | 'droite';

export interface ActionDuMenu {
  cle: string;
  libelle: string;
  icone: ReactNode;
  /** Runs once the menu has gone. */
  geste?: (() => void) | undefined;
  destructive?: boolean | undefined;
}

/** What the menu gives to its pill. */
export interface PillDrawing {
  ancrage: Ancrage;
  x: number;
  y: number;
  etirement: SharedValue<number>;
  sortie: SharedValue<number>;
  demarre: boolean;
  reduceMotion: boolean;
  fond: string;
  fondAppui: string;
  fermer: (action?: () => void) => void;
}

export interface PastilleDuMenu {
  taille: Size;
  rendre: (drawing: PillDrawing) => ReactNode;
}
