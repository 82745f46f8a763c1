export const WALLPAPER_PATTERNS = ['doodle', 'dots', 'grid', 'waves'] as const;

export type WallpaperPattern = (typeof WALLPAPER_PATTERNS)[number];

export const normalizeWallpaperPattern = (value: unknown): WallpaperPattern =>
  WALLPAPER_PATTERNS.find((pattern) => pattern === value) ?? 'doodle';

export const wallpaperPourLeServeur = (pattern: WallpaperPattern) => (pattern === 'doodle' ? 'default' : pattern);
