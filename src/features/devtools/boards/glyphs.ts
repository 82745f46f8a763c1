import type { ObsidianPalette } from '#/design/palette/obsidian';

export const CATEGORY_GLYPH = {
  sport: '🏆',
  esports_gaming: '🎮',
  politique: '🏛\uFE0F',
  divertissement: '🎬',
  tech: '💻',
  crypto: '₿',
  business: '💼',
  science_espace: '🚀',
  culture_societe: '🌍',
  insolite: '🎲',
  autre: '✨',
};

export const MENU_GLYPH = {
  stats: '📊',
  rank: '🏅',
  posts: '📝',
  pred: '🔮',
  saved: '🔖',
  inv: '🎒',
  badge: '🏆',
  quest: '🎯',
  ref: '🤝',
  activity: '⚡',
  settings: '⚙\uFE0F',
};

export const neutralPastille = ({ surfaceElevated, text }: ObsidianPalette) => ({
  background: surfaceElevated,
  glyph: text.secondary,
});

export const gainPastille = ({ accent }: ObsidianPalette) => ({ background: accent.tint, glyph: accent.text });
