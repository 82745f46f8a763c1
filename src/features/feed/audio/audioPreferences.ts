import { useSyncExternalStore } from 'react';
import { createStore } from '#/core/createStore';
import { keyValue } from '#/platform/keyValue';

/** In the order in which a player's button goes through them. */
export const PLAYBACK_SPEEDS: readonly number[] = [0.75, 1, 1.5, 2];

export const isValidSpeed = (speed: number) => PLAYBACK_SPEEDS.includes(speed);

export const getNextSpeed = (speed: number) =>
  PLAYBACK_SPEEDS[(PLAYBACK_SPEEDS.indexOf(speed) + 1) % PLAYBACK_SPEEDS.length] ?? 1;

/** Read from the phone once, for its first listener. What the member chose meanwhile wins over that read. */
function creerPreference<T>(key: string, initial: T, convertir: (stored: string) => T | undefined) {
  const valeur = createStore(initial);
  let lue = false;
  let choisie = false;

  const charger = async () => {
    lue = true;
    const stored = await keyValue.getItem(key).catch(() => null);
    if (!choisie && stored !== null) valeur.set(convertir(stored) ?? valeur.read());
  };

  return {
    lire: valeur.read,
    lireInitial: () => initial,
    souscrire(tell: () => void) {
      if (!lue) void charger();
      return valeur.subscribe(tell);
    },
    definir(next: T) {
      choisie = true;
      valeur.set(next);
      keyValue.setItem(key, String(next)).catch(() => {});
    },
    reinitialiser() {
      lue = false;
      choisie = false;
      valeur.reset();
    },
  };
}

const repriseAuto = creerPreference('@zuv:audio_auto_resume_enabled', true, (stored) => stored === 'true');

const vitesse = creerPreference('@zuv:audio_playback_speed', 1, (stored) => {
  const speed = Number.parseFloat(stored);
  return isValidSpeed(speed) ? speed : undefined;
});

export const definirRepriseAuto = repriseAuto.definir;
export const __reinitialiserRepriseAuto = repriseAuto.reinitialiser;
export const __reinitialiserVitesseLecture = vitesse.reinitialiser;

export function definirVitesseLecture(speed: number) {
  if (isValidSpeed(speed)) vitesse.definir(speed);
}

/** Whether a recording that was scrolled away goes on when it comes back. */
export const useAudioAutoResumePref = () =>
  [useSyncExternalStore(repriseAuto.souscrire, repriseAuto.lire, repriseAuto.lireInitial), definirRepriseAuto] as const;

export const useAudioPlaybackSpeedPref = () =>
  [useSyncExternalStore(vitesse.souscrire, vitesse.lire, vitesse.lireInitial), definirVitesseLecture] as const;
