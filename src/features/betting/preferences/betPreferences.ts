import { useSyncExternalStore } from 'react';
import { createStore } from '#/core/createStore';
import { centimesToZuv } from '#/core/format/currency';
import { MEMBER_KEYS } from '#/core/session/memberKeys';
import { auFinDeSession } from '#/core/session/purge';
import { plancherDeMise } from '#/features/betting/rules/stakes';
import { keyValue } from '#/platform/keyValue';
import { isPoolMode, isValidPoolOddsCenti, type PoolMode } from './poolOdds';

/** What the member starts each bet from. */
export interface PreferencesPari {
  /** In whole ZUV; 0 for none. */
  mise: number;
  pool: PoolMode;
  seuilPool: number;
  /** The member has read what the common pot is. */
  compris: boolean;
}

const DEFAUTS: PreferencesPari = { mise: 0, pool: 'auto', seuilPool: 120, compris: false };

export const MISE_MINIMUM_ZUV = Math.trunc(centimesToZuv(plancherDeMise()));

const CLES = {
  mise: `${MEMBER_KEYS.betPreferences}misePardefaut`,
  pool: `${MEMBER_KEYS.betPreferences}poolParDefaut`,
  seuilPool: `${MEMBER_KEYS.betPreferences}seuilPoolParDefaut`,
  compris: `${MEMBER_KEYS.betPreferences}engagementCompris`,
} as const satisfies Record<keyof PreferencesPari, string>;

let store = createStore(DEFAUTS);
let loadStarted = false;
/** A choice made before the stored ones arrive wins over them. */
let changedHere = false;

const write = (key: keyof PreferencesPari, text: string) => {
  keyValue.setItem(CLES[key], text).catch(() => {});
};

/** Leaves out what is missing or can't be read. */
function readStored(mise: string | null, pool: string | null, seuil: string | null, compris: string | null) {
  const stake = Number.parseInt(mise ?? '', 10);
  const threshold = Number.parseInt(seuil ?? '', 10);
  return {
    ...(stake >= 0 && { mise: stake > 0 ? Math.max(stake, MISE_MINIMUM_ZUV) : 0 }),
    ...(isPoolMode(pool) && { pool }),
    ...(isValidPoolOddsCenti(threshold) && { seuilPool: threshold }),
    ...(compris !== null && { compris: compris === '1' }),
  };
}

async function load() {
  loadStarted = true;
  const target = store;
  const texts = await Promise.all([
    keyValue.getItem(CLES.mise),
    keyValue.getItem(CLES.pool),
    keyValue.getItem(CLES.seuilPool),
    keyValue.getItem(CLES.compris),
  ]);
  if (changedHere || target !== store) return;
  const stored = readStored(...texts);
  store.set({ ...store.read(), ...stored });
  // The smallest stake has risen since it was chosen.
  if (stored.mise && stored.mise !== Number.parseInt(texts[0] ?? '', 10)) write('mise', String(stored.mise));
}

export function souscrirePreferencesPari(listener: () => void) {
  const target = store;
  const stop = target.subscribe(listener);
  if (!loadStarted) load().catch(() => target.set({ ...target.read() }));
  return stop;
}

/** What is stored has been read, or can't be. Until then they are the app's own. */
export const sontLues = (preferences: PreferencesPari) => preferences !== DEFAUTS;

export const lirePreferencesPari = () => store.read();

export const usePreferencesPari = () =>
  useSyncExternalStore(souscrirePreferencesPari, lirePreferencesPari, lirePreferencesPari);

function change(next: Partial<PreferencesPari>) {
  changedHere = true;
  store.set({ ...store.read(), ...next });
}

/** In whole ZUV; 0 for none. */
export function definirMisePardefaut(zuv: number) {
  const mise = Number.isFinite(zuv) && zuv > 0 ? Math.floor(zuv) : 0;
  change({ mise });
  write('mise', String(mise));
}

export function definirPoolParDefaut(pool: PoolMode) {
  if (!isPoolMode(pool)) return;
  change({ pool });
  write('pool', pool);
}

export function definirSeuilPoolParDefaut(seuilPool: number) {
  if (!isValidPoolOddsCenti(seuilPool)) return;
  change({ seuilPool });
  write('seuilPool', String(seuilPool));
}

export function marquerEngagementCompris() {
  if (store.read().compris) return;
  store.set({ ...store.read(), compris: true });
  write('compris', '1');
}

/** As after a start of the app: the next subscription reads the device again. */
export function __reinitialiserPreferencesPari() {
  store = createStore(DEFAUTS);
  loadStarted = false;
  changedHere = false;
}

// The device keeps them for the member, and has forgotten them if somebody else signs in.
auFinDeSession(__reinitialiserPreferencesPari);
