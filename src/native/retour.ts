import { requireOptionalNativeModule } from 'expo';

/** Switches the app's part in the system's back gesture. The system takes the gesture alone while it is off. */
export interface ZuvRetour {
  /** Whether this phone lets the app switch it. */
  pilotable(): boolean;
  activerRappel(actif: boolean): void;
}

/** Absent in a browser, and in builds without the module. */
export const zuvRetour = requireOptionalNativeModule<ZuvRetour>('ZuvRetour');
