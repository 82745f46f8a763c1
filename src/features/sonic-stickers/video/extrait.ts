import { MAX_SEGMENT_DURATION } from './limits';

// The filmstrip calls the worklets of this file at every frame of a drag. Each stands above those that call it.

/** The part of a video that a sticker keeps, in milliseconds from the video's start. */
export interface Extrait {
  debutMs: number;
  finMs: number;
}

export const PAS_MS = 100;
export const MIN_EXTRAIT_MS = 500;
export const MAX_EXTRAIT_MS = MAX_SEGMENT_DURATION * 1000;

/** `max` wins where the bounds cross. */
export function borner(valeur: number, min: number, max: number) {
  'worklet';
  return Math.min(Math.max(valeur, min), max);
}

export function auPas(ms: number) {
  'worklet';
  return Math.round(ms / PAS_MS) * PAS_MS;
}

export function bornerDebutBrut(debutVoulu: number, finMs: number) {
  'worklet';
  const min = Math.max(0, finMs - MAX_EXTRAIT_MS);
  return borner(debutVoulu, min, Math.max(min, finMs - MIN_EXTRAIT_MS));
}

export function bornerFinBrut(finVoulue: number, debutMs: number, dureeMs: number) {
  'worklet';
  return borner(finVoulue, debutMs + MIN_EXTRAIT_MS, Math.min(dureeMs, debutMs + MAX_EXTRAIT_MS));
}

export function bornerDebut(debutVoulu: number, finMs: number) {
  'worklet';
  return bornerDebutBrut(auPas(debutVoulu), finMs);
}

/** An end near the video's own lands on it, even off the grid. */
export function bornerFin(finVoulue: number, debutMs: number, dureeMs: number) {
  'worklet';
  return bornerFinBrut(finVoulue >= dureeMs - PAS_MS / 2 ? dureeMs : auPas(finVoulue), debutMs, dureeMs);
}

/** Where the start handle may go without leaving the view. */
export function bornesDuDebut(finMs: number, vueDebutMs: number) {
  'worklet';
  return { min: bornerDebutBrut(vueDebutMs, finMs), max: bornerDebutBrut(finMs, finMs) };
}

/** Where the end handle may go without leaving the view. */
export function bornesDeLaFin(debutMs: number, dureeMs: number, vueFinMs: number) {
  'worklet';
  return { min: bornerFinBrut(debutMs, debutMs, dureeMs), max: bornerFinBrut(vueFinMs, debutMs, dureeMs) };
}

export function deplacerExtrait(depart: Extrait, deltaMs: number, dureeMs: number): Extrait {
  'worklet';
  const length = depart.finMs - depart.debutMs;
  const debutMs = borner(auPas(depart.debutMs + deltaMs), 0, Math.max(0, dureeMs - length));
  return { debutMs, finMs: debutMs + length };
}

export const extraitParDefaut = (dureeMs: number): Extrait => ({
  debutMs: 0,
  finMs: Number.isFinite(dureeMs) ? borner(Math.round(dureeMs), 0, MAX_EXTRAIT_MS) : 0,
});

export const pasDebut = ({ debutMs, finMs }: Extrait, steps: number): Extrait => ({
  debutMs: bornerDebut(debutMs + steps * PAS_MS, finMs),
  finMs,
});

export const pasFin = ({ debutMs, finMs }: Extrait, steps: number, dureeMs: number): Extrait => ({
  debutMs,
  finMs: bornerFin(finMs + steps * PAS_MS, debutMs, dureeMs),
});

export function etatDeLExtrait({ debutMs, finMs }: Extrait, dureeMs: number) {
  if (!(dureeMs >= MIN_EXTRAIT_MS)) return 'video_trop_courte';
  if (debutMs < 0 || finMs > dureeMs) return 'hors_video';
  if (finMs - debutMs < MIN_EXTRAIT_MS) return 'trop_court';
  return finMs - debutMs > MAX_EXTRAIT_MS ? 'trop_long' : 'ok';
}

/** Seconds: a fade never takes more than half the extract. */
export const fonduBorne = (seconds: number, { debutMs, finMs }: Extrait) =>
  Math.round(Math.max(0, Math.min(seconds * 1000, (finMs - debutMs) / 2))) / 1000;

/** In seconds. An edge that is the video's own isn't sent. */
export const parametresDEnvoi = ({ debutMs, finMs }: Extrait, dureeMs: number) => ({
  ...(debutMs > 0 && { startTime: debutMs / 1000 }),
  ...(finMs < dureeMs && { endTime: finMs / 1000 }),
});

export const sameBounds = (one: Extrait, other: Extrait) => one.debutMs === other.debutMs && one.finMs === other.finMs;
