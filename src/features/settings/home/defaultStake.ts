import { MISE_MINIMUM_ZUV } from '#/features/betting/preferences/betPreferences';

// In whole ZUV. A default stake of 0 means that there is none.

export const MISE_MIN_ZUV = MISE_MINIMUM_ZUV;
export const MISE_MAX_ZUV = 10_000;
export const RACCOURCIS_MISE_ZUV = [1000, 2000, 5000, 10_000];

export const misePropre = (zuv: number) =>
  Number.isFinite(zuv) && zuv > 0 ? Math.max(MISE_MIN_ZUV, Math.floor(zuv)) : 0;

export const depart = (stored: number) => misePropre(stored) || MISE_MIN_ZUV;
