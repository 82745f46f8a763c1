import { useSyncExternalStore } from 'react';
import { keyValue } from '#/platform/keyValue';

const CLE = '@zuv/audio/sonsApp';

const listeners = new Set<() => void>();
let actifs = true;
let lue = false;
/** What the member did in this run wins over what a slow read brings. */
let changee = false;

function annoncer() {
  for (const tell of [...listeners]) tell();
}

/** Reads the stored switch, once. Called as the app starts: who silenced it must not hear it first. */
export async function chargerSonsApp() {
  if (lue) return;
  lue = true;
  const stored = await keyValue.getItem(CLE).catch(() => null);
  if (changee || stored === null) return;
  actifs = stored === '1';
  annoncer();
}

export function souscrireSonsApp(tell: () => void) {
  listeners.add(tell);
  void chargerSonsApp();
  return () => {
    listeners.delete(tell);
  };
}

export function sonsAppActifs() {
  void chargerSonsApp();
  return actifs;
}

export function basculerSonsApp() {
  changee = true;
  actifs = !actifs;
  annoncer();
  keyValue.setItem(CLE, actifs ? '1' : '0').catch(() => {});
}

const instantane = () => actifs;

/** Whether the app's own sounds are on, live. */
export const useSonsApp = () => useSyncExternalStore(souscrireSonsApp, instantane, instantane);

/** Back to the state of a fresh start. For tests. */
export function __reinitialiserSonsApp() {
  actifs = true;
  lue = false;
  changee = false;
  listeners.clear();
}
