import { depuisHex, enHex } from './colorMaths';

export const AMBIANCES = [
  { cle: 'indigo', haut: '#4350C2', bas: '#1B2B4B' },
  { cle: 'ocean', haut: '#1F7594', bas: '#0B2A38' },
  { cle: 'prune', haut: '#8B3F5F', bas: '#301420' },
  { cle: 'bordeaux', haut: '#9E3549', bas: '#371118' },
  { cle: 'cuivre', haut: '#AD5C2A', bas: '#371C0D' },
  { cle: 'olive', haut: '#6E7E2D', bas: '#21250E' },
  { cle: 'ardoise', haut: '#4D5B6E', bas: '#181D24' },
  { cle: 'sable', haut: '#A08752', bas: '#382F1E' },
] as const;

/** 32-bit FNV-1a over the text's UTF-16 units. */
export function hachage(text: string) {
  let hash = 0x811c9dc5;
  for (let i = 0; i < text.length; i += 1) hash = Math.imul(hash ^ text.charCodeAt(i), 0x01000193);
  return hash >>> 0;
}

/** Mulberry32: the same numbers from 0 to 1 for the same seed, on every phone. */
export function generateur(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), state | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** What a member's own drawings are made of. The order of the draws is part of it: another order, other pictures. */
export function identiteDe(identifier: string | null | undefined) {
  const next = generateur(hachage(identifier || '?'));
  const between = (low: number, range: number) => Math.round(low + next() * range);
  const ambiance = AMBIANCES[Math.floor(next() * AMBIANCES.length)] ?? AMBIANCES[0];
  const couverture = {
    cx: between(40, 230),
    cy: between(60, 130),
    haloX: between(0, 100) / 100,
    haloY: between(0, 100) / 100,
  };
  return { ambiance, couverture, avatar: { cx: between(20, 55), cy: between(20, 60) } };
}
export type GeneratedIdentity = ReturnType<typeof identiteDe>;

const LUMA = [0.213, 0.715, 0.072] as const;

/** A colour with its saturation scaled, as the SVG filter does it. */
export function saturer(color: string, factor: number) {
  const [r, g, b] = depuisHex(color);
  const grey = LUMA[0] * r + LUMA[1] * g + LUMA[2] * b;
  const scale = (channel: number) => grey + (channel - grey) * factor;
  return enHex([scale(r), scale(g), scale(b)]);
}
