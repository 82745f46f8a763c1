import type { ReactNode } from 'react';

export interface BandePlacable {
  placer: (offset: number) => void;
}

/** What follows the hand on the band. Offsets are in points. */
export interface SuitesDeLaMain {
  /** The band as it appears, and `null` as it goes. */
  tenir: (bande: BandePlacable | null) => void;
  glisser: () => void;
  defiler: (offset: number) => void;
  finDuGlissement: (offset: number) => void;
  lancer: () => void;
  finDeLelan: (offset: number) => void;
}

/** A band that is pulled sideways and comes to rest on one of its steps. */
export interface DefilementProps {
  suites: SuitesDeLaMain;
  children: ReactNode;
  /** Where it stands when it first appears. */
  depart: number;
  pas: number;
  nombreDePas: number;
  actif: boolean;
  /** With less motion it glides no further than the next step. */
  reduit: boolean;
  testID: string;
}
