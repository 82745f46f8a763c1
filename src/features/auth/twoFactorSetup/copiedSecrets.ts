import { accessibility } from '#/platform/accessibility';
import { clipboard } from '#/platform/clipboard';

export const DELAI_VIDAGE_MS = 30_000;
export const DUREE_COPIE_DITE_MS = 2000;

/** Empties the clipboard later on without a look at it: the phone shows it to no app that has left the screen. */
export function viderPlusTard() {
  setTimeout(() => clipboard.write('').catch(() => {}), DELAI_VIDAGE_MS);
}

/** Copies it for half a minute. Answers whether it could. */
export async function copierSecret(secret: string): Promise<boolean> {
  try {
    await clipboard.write(secret);
  } catch {
    return false;
  }
  viderPlusTard();
  return true;
}

export const annoncerCopie = (texte: string) => accessibility.announce(texte);
