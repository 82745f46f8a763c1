import { obsidienneDark } from '#/design/palette/obsidian';

export type FondPartage =
  'obsidienne' | 'premium' | { degrade?: { haut: string; milieu: string; bas: string }; photo?: string };

export const COTE_CARRE = 360;
export const SOCLE_PARTAGE = '#0A0B0C';

export const DEGRADE_PREMIUM = [SOCLE_PARTAGE, SOCLE_PARTAGE, obsidienneDark.accent.tintSolid] as const;
export const VOILE_PHOTO = ['rgba(10,11,12,0.46)', 'rgba(10,11,12,0.62)', 'rgba(10,11,12,0.88)'] as const;
export const VOILE_PHOTO_DENSE = ['rgba(10,11,12,0.64)', 'rgba(10,11,12,0.76)', 'rgba(10,11,12,0.9)'] as const;

export const blancPartage = (alpha: number) => `rgba(247,248,248,${alpha})`;

export const encresPartage = {
  texte: obsidienneDark.onPhoto.text,
  secondaire: blancPartage(0.72),
  tertiaire: blancPartage(0.5),
  mention: blancPartage(0.42),
  pied: blancPartage(0.58),
  bloc: blancPartage(0.06),
  accent: obsidienneDark.accent.fill,
  surAccent: obsidienneDark.accent.onFill,
  accentTeinte: 'rgba(16,185,129,0.16)',
};

export const encresSurPhoto: typeof encresPartage = {
  ...encresPartage,
  secondaire: blancPartage(0.9),
  tertiaire: blancPartage(0.8),
  mention: blancPartage(0.72),
  pied: blancPartage(0.82),
};

export const encresDuFond = (fond: FondPartage) =>
  typeof fond === 'object' && fond.photo ? encresSurPhoto : encresPartage;
