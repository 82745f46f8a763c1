import { createStore, useStore } from '#/core/createStore';
import { keyValue } from '#/platform/keyValue';

// While it is on, the wall is a made-up one in memory, and no request about a klash leaves the device.

export const DEMO_MUR_DISPONIBLE = true;
const CLE = '@zebrolan_wall_demo_mode';

const mode = createStore(false);

export const modeDemoMurActif = mode.read;

export const useModeDemoMur = () => useStore(mode);

export const souscrireModeDemoMur = (ecouteur: (actif: boolean) => void) =>
  mode.subscribe(() => {
    try {
      ecouteur(mode.read());
    } catch {
      // The others must still hear of it.
    }
  });

export async function chargerModeDemoMur(): Promise<boolean> {
  mode.set((await keyValue.getItem(CLE).catch(() => null)) === 'true');
  return mode.read();
}

export async function setModeDemoMur(actif: boolean) {
  mode.set(actif);
  await keyValue.setItem(CLE, String(actif)).catch(() => {});
}
