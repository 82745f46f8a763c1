import { monitoring } from '#/platform/monitoring';
import { nouvelleSession } from './generation';

const forgetters = new Set<() => void>();

/** Registers what a module must forget when the session ends. It may be called more than once for one end. */
export function auFinDeSession(forget: () => void) {
  forgetters.add(forget);
  return () => {
    forgetters.delete(forget);
  };
}

const erasers = new Set<() => Promise<unknown>>();

/** Registers what a sign-out erases from this device, where the memory alone isn't enough. */
export const aEffacerDeLAppareil = (erase: () => Promise<unknown>) => void erasers.add(erase);

export const effacerDeLAppareil = () => Promise.all([...erasers].map((erase) => erase()));

/** Forgets what belongs to the session and starts a new generation: late work of the old one is dropped. */
export function purgerEtatsDeSession() {
  for (const forget of forgetters) {
    try {
      forget();
    } catch (error) {
      // One module's trouble must not keep a member signed in.
      monitoring.captureException(error);
    }
  }
  nouvelleSession();
}
