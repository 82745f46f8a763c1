import { devLog } from '#/core/devLog';
import { keyValue } from '#/platform/keyValue';

/** The home's card for new members: since when the account is new here, and whether it was put away. */
export interface EtatBienCommencer {
  premiereVue: number;
  masque: boolean;
}

export const DUREE_BIEN_COMMENCER = 7 * 24 * 3_600_000;

export const cleBienCommencer = (userId: string) => `@zuv/refonte/bienCommencer/${userId}`;

export async function lireBienCommencer(userId: string): Promise<EtatBienCommencer | null> {
  try {
    const state = JSON.parse((await keyValue.getItem(cleBienCommencer(userId))) || 'null');
    return typeof state?.premiereVue === 'number' && typeof state.masque === 'boolean' ? state : null;
  } catch {
    return null;
  }
}

export const enregistrerBienCommencer = (userId: string, state: EtatBienCommencer) =>
  keyValue
    .setItem(cleBienCommencer(userId), JSON.stringify(state))
    .catch((error: unknown) => devLog('[bienCommencer] masquage non enregistré :', error));

export async function marquerCompteNeuf(userId: string, premiereVue = Date.now()): Promise<void> {
  try {
    if (await keyValue.getItem(cleBienCommencer(userId))) return;
    await keyValue.setItem(cleBienCommencer(userId), JSON.stringify({ premiereVue, masque: false }));
  } catch (error) {
    devLog('[bienCommencer] marque non posée :', error);
  }
}

export const bienCommencerVisible = (state: EtatBienCommencer | null, now: number) =>
  state !== null && !state.masque && now - state.premiereVue < DUREE_BIEN_COMMENCER;
