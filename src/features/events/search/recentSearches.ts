import { createStore, useStore } from '#/core/createStore';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { MEMBER_KEYS } from '#/core/session/memberKeys';
import { auFinDeSession } from '#/core/session/purge';
import { readStoredSearches } from '#/core/session/storedSearches';
import { keyValue } from '#/platform/keyValue';

const CLE = MEMBER_KEYS.eventSearches;
export const RECHERCHES_MAX = 8;

export const recherches = createStore<readonly string[]>([]);
let lecture: Promise<void> | null = null;

async function ramener() {
  const session = generationDeSession();
  const liste = await readStoredSearches(CLE, RECHERCHES_MAX);
  if (sessionToujours(session)) recherches.set(liste);
}

/** Brings back what was stored, once for each session. */
export function chargerRecherches(): Promise<void> {
  lecture ??= ramener();
  return lecture;
}

async function changer(change: (before: readonly string[]) => readonly string[]) {
  const session = generationDeSession();
  await chargerRecherches();
  if (!sessionToujours(session)) return;
  const liste = change(recherches.read());
  recherches.set(liste);
  await keyValue.setItem(CLE, JSON.stringify(liste)).catch(() => {});
}

const pareilles = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** The last search comes first. */
export const retenirRecherche = (texte: string) =>
  changer((before) => [texte, ...before.filter((one) => !pareilles(one, texte))].slice(0, RECHERCHES_MAX));

export const retirerRecherche = (texte: string) => changer((before) => before.filter((one) => one !== texte));

export const useRecherchesRecentes = () => useStore(recherches);

/** What one member looked for is nobody else's business. */
auFinDeSession(() => {
  lecture = null;
  recherches.reset();
});
