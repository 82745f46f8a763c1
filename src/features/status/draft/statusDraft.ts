import { useEffect } from 'react';
import { createStore, useStore } from '#/core/createStore';
import { keptFiles } from '#/platform/keptFiles';
import { keyValue } from '#/platform/keyValue';
import { aDuContenu, type Composition, lireBrouillon, type StatusDraft } from './draftRecord';

const CLE = '@zuv/statut/brouillon';
const DOSSIER = 'brouillon-statut';
export const DUREE_BROUILLON_MS = 7 * 86_400_000;

/** `lu`: the stored draft can no longer change `brouillon`. */
const etat = createStore<{ lu: boolean; brouillon: StatusDraft | null }>({ lu: false, brouillon: null });

/** The composer whose draft is kept, or on its way to be published: another one leaves it alone. */
let auteur: object | undefined;

/** Who a composer writes as: one that begins with a draft takes it over. */
export const auteurDuComposeur = () => (etat.read().brouillon && auteur) || {};

/** Whether a composer may change the draft without a word of the member's. */
export const estSonBrouillon = (composeur: object) => auteur === undefined || auteur === composeur;

/** Counts each reading, keeping and clearing: only the latest of them may say what the draft is. */
let tours = 0;
let file: Promise<unknown> = Promise.resolve();

/** One after the other, so that a sign-out removes the copies that were still being made. Nothing fails. */
function aSonTour(travail: (publier: (brouillon: StatusDraft | null) => void) => Promise<unknown>) {
  tours += 1;
  const tour = tours;
  const publier = (brouillon: StatusDraft | null) => {
    if (tour === tours) etat.set({ lu: true, brouillon });
  };
  const fin = file.then(() => travail(publier)).catch(() => publier(etat.read().brouillon));
  file = fin;
  return fin.then(() => {});
}

async function vider() {
  await keyValue.removeItem(CLE);
  await keptFiles.removeFolder(DOSSIER);
}

/** The draft with other addresses for its photo and its sound; without the one that gets none. */
async function avecFichiers(brouillon: StatusDraft, adresse: (uri: string, genre: string) => Promise<string | null>) {
  const { audio } = brouillon;
  const imageUri = brouillon.imageUri && (await adresse(brouillon.imageUri, 'photo'));
  const uri = audio && (await adresse(audio.uri, 'audio'));
  return { ...brouillon, imageUri, audio: audio && uri ? { ...audio, uri } : null };
}

const ouvrir = (uri: string) => keptFiles.open(uri).catch(() => null);

function copier(uri: string, genre: string) {
  const extension = /\.[a-z\d]{2,5}$/i.exec(uri)?.[0] ?? '';
  return keptFiles.keep(uri, DOSSIER, `${genre}-${Date.now()}${extension}`).catch(() => uri);
}

function analyser(json: string) {
  try {
    return lireBrouillon(JSON.parse(json));
  } catch {
    return null;
  }
}

async function lireLeStock() {
  const json = await keyValue.getItem(CLE);
  if (json === null) return null;
  const garde = analyser(json);
  if (!garde || Date.now() - garde.enregistreLe > DUREE_BROUILLON_MS) return vider().then(() => null);
  const brouillon = await avecFichiers(garde, ouvrir);
  return aDuContenu(brouillon) ? brouillon : null;
}

function lireUneFois() {
  if (tours === 0) void aSonTour(async (publier) => publier(await lireLeStock()));
}

/** The one unfinished status of this device. */
export function useBrouillonStatut() {
  useEffect(lireUneFois, []);
  return useStore(etat);
}

export function effacerBrouillonStatut() {
  const { lu, brouillon } = etat.read();
  if (brouillon || !lu) etat.set({ lu: true, brouillon: null });
  auteur = undefined;
  return aSonTour(vider);
}

/** One that is being published isn't `offert`: it is there after a restart alone, should the app end meanwhile. */
export function garderBrouillonStatut(
  composition: Composition,
  enregistreLe = Date.now(),
  { composeur = {}, offert = true }: { composeur?: object; offert?: boolean } = {},
) {
  if (!aDuContenu(composition)) return effacerBrouillonStatut();
  auteur = composeur;
  if (!offert) etat.set({ lu: true, brouillon: null });
  return aSonTour(async (publier) => {
    const garde = await avecFichiers({ ...composition, enregistreLe }, copier);
    publier(offert ? await avecFichiers(garde, async (uri) => (await ouvrir(uri)) ?? uri) : null);
    await keyValue.setItem(CLE, JSON.stringify(garde));
  });
}

export function __reinitialiserBrouillonStatut() {
  tours = 0;
  auteur = undefined;
  etat.reset();
}
