import { accessibility } from '#/platform/accessibility';
import { clipboard } from '#/platform/clipboard';

export const DELAI_VIDAGE_MS = 30_000;
export const DUREE_COPIE_DITE_MS = 2000;

let vidage: ReturnType<typeof setTimeout> | undefined;

async function viderSiInchange(secret: string) {
  if ((await clipboard.read()) === secret) await clipboard.write('');
}

/** Takes the secret out of the clipboard later on. What the member has copied since stays there. */
export function viderPlusTard(secret: string) {
  clearTimeout(vidage);
  vidage = setTimeout(() => viderSiInchange(secret).catch(() => {}), DELAI_VIDAGE_MS);
}

/** Copies it for half a minute. Answers whether it could. */
export async function copierSecret(secret: string): Promise<boolean> {
  try {
    await clipboard.write(secret);
  } catch {
    return false;
  }
  viderPlusTard(secret);
  return true;
}

export const annoncerCopie = (texte: string) => accessibility.announce(texte);
