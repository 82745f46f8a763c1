/**
 * Gives each menu entry its hue, as an icon tint for dark and light themes and as a fill shared by
 * both. The first table sets the keys: the others are typed after it, so an entry added here must
 * be added to them too.
 */
export const MENU_ICONS_DARK = {
  stats: '#5899E4',
  rank: '#E48258',
  posts: '#587BE4',
  pred: '#5DE458',
  saved: '#E45874',
  inv: '#E458D1',
  badge: '#99E458',
  quest: '#E46358',
  ref: '#E458A3',
  activity: '#59E383',
  settings: '#94A3B8',
};

export const MENU_ICONS_LIGHT: typeof MENU_ICONS_DARK = {
  stats: '#2362A9',
  rank: '#A94C23',
  posts: '#2345A9',
  pred: '#27A923',
  saved: '#A9233E',
  inv: '#A92399',
  badge: '#62A923',
  quest: '#A92F23',
  ref: '#A9236B',
  activity: '#23A94B',
  settings: '#5F6B7A',
};

/**
 * `rolesClassiques` hands this table out whatever the theme, unlike the two icon tables it chooses
 * between.
 */
export const MENU_FILLS: typeof MENU_ICONS_DARK = {
  stats: '#2375D4',
  rank: '#C55220',
  posts: '#486EE1',
  pred: '#1A8816',
  saved: '#DD2F52',
  inv: '#D022B9',
  badge: '#498416',
  quest: '#DC3627',
  ref: '#DB2486',
  activity: '#168838',
  settings: '#64748B',
};
