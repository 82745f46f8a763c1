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
