export const CHAT_BUBBLE_DEFAULT_ACCENT = '#0E7490';

// biome-ignore format: one hue a column, in both themes
export const SENDER_COLORS_DARK = ['#D89A83', '#D8AB83', '#C7D883', '#A5D883', '#83D886', '#83D8AD', '#83D8BE', '#83B0D8', '#8397D8', '#D883B9'] as const;
// biome-ignore format: one hue a column, in both themes
export const SENDER_COLORS_LIGHT = ['#994729', '#995D29', '#839929', '#569929', '#29992C', '#299961', '#299977', '#296599', '#294399', '#992970'] as const;

/** Only the shifted term is cut to 32 bits. Cutting the sum too would give members other colours. */
export function hashUsername(username: string): number {
  let hash = 0;
  for (let place = 0; place < username.length; place += 1) hash = username.charCodeAt(place) + (hash << 5) - hash;
  return Math.abs(hash);
}

export function getSenderColor(username: string, isDark: boolean): string {
  const colors = isDark ? SENDER_COLORS_DARK : SENDER_COLORS_LIGHT;
  return colors[hashUsername(username) % colors.length] ?? colors[0];
}
