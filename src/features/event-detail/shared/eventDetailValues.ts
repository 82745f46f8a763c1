import type { Palette } from '#/design/palette/palette';
import { groupedCardElevation } from '#/design/tokens/shadows';
import { fs } from '#/design/tokens/typeScale';

/** The two outcomes of a two-sided event. */
export const ISSUE_A_HEX = '#34d399';
export const ISSUE_B_HEX = '#8fa8c8';
export const ISSUE_A_TINT = 'rgba(52,211,153,0.13)';
export const ISSUE_B_TINT = 'rgba(143,168,200,0.16)';
export const ISSUE_A_ICON_TINT = 'rgba(52,211,153,0.25)';
export const ISSUE_B_ICON_TINT = 'rgba(143,168,200,0.30)';
export const ISSUE_A_TEXT_LIGHT = '#0d9488';
export const ISSUE_B_TEXT_LIGHT = '#5f7da3';
export const ISSUE_A_CTA_TEXT = '#04231a';
export const ISSUE_B_CTA_TEXT = '#10233a';

export const createC = ({ brand, glass, issue, status, text }: Palette) => ({
  bg: brand.dark,
  surface: brand.surface,
  cardBg: brand.surface,
  cardBorder: brand.border,
  inset: brand.dark,
  border: glass.border,
  lime: issue.a,
  limeBg: issue.aBg,
  violet: issue.b,
  violetBg: issue.bBg,
  cyan: brand.cyan,
  red: status.error,
  textW: text.main,
  textM: text.muted,
  textT: text.tertiary,
  textD: text.disabled,
});

export const FS = {
  caption: fs(12.5),
  body: fs(14.5),
  label: fs(14.5),
  labelSmall: fs(12.5),
  h3: fs(21),
  h4: fs(21),
};

export const HEADER_ROW_H = 58;
export const DONUT_SIZE = 90;
export const DONUT_CX = 45;
export const DONUT_CY = 45;
export const DONUT_R = 30;
export const DONUT_STROKE = 12;
export const DONUT_CIRC = 2 * Math.PI * DONUT_R;
export const DONUT_COL_W = 120;
export const SENTIMENT_H = 128;

/** The windows of the market: as the server knows them, and their labels. */
export const PERIOD_MAP = { '1H': '1h', '24H': '24h', '7D': '7d', '30D': '30d', '90D': '90d', '1Y': '1y' } as const;
export const PERIOD_I18N = {
  '1H': 'eventDetail.period1h',
  '24H': 'eventDetail.period24h',
  '7D': 'eventDetail.period7d',
  '30D': 'eventDetail.period30d',
  '90D': 'eventDetail.period90d',
  '1Y': 'eventDetail.period1y',
} as const;

export const EMOJI_MAP: Readonly<Record<string, string | undefined>> = {
  sport: 'football',
  cinema: 'film',
  politique: 'megaphone',
  musique: 'musical-notes',
  tv: 'television',
  gaming: 'game-controller',
  crypto: 'currency-btc',
};

export const createMarketStatusColor = ({ status }: Palette) => ({
  GREEN: status.success,
  YELLOW: status.warning,
  ORANGE: status.urgent,
  RED: status.error,
});

export const MARKET_STATUS_KEY = {
  GREEN: 'cascade.marketStateGreen',
  YELLOW: 'cascade.marketStateYellow',
  ORANGE: 'cascade.marketStateOrange',
  RED: 'cascade.marketStateRed',
} as const;

export const MARKET_PHASE_KEY = {
  OPEN: 'cascade.phaseOpen',
  ACTIVE: 'cascade.phaseActive',
  CLOSING: 'cascade.phaseClosing',
  FINAL: 'cascade.phaseFinal',
} as const;

export const heroShadow = (shadowColor: string) => ({ shadowColor, elevation: 2 });
export const lightCardShadow = groupedCardElevation;
