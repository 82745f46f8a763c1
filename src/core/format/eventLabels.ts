import { i18n } from '#/i18n/i18n';

const CATEGORY_ICONS = new Map([
  ['all', 'sparkles'],
  ['sport', 'football'],
  ['cinema', 'film'],
  ['politique', 'megaphone'],
  ['musique', 'musical-notes'],
  ['tv', 'television'],
  ['gaming', 'game-controller'],
  ['crypto', 'currency-btc'],
]);

export const getCategoryIcon = (category: string) => CATEGORY_ICONS.get(category) ?? 'target';

/** What a badge needs of the palette. */
interface BadgeColours {
  text: { main: string; inverse: string };
  status: { error: string; warning: string };
  brand: { accent: string };
}

interface StatusBadge {
  text: string;
  color: string;
  bgColor: string;
}

export function getStatusBadge(
  status: string | null | undefined,
  { text, status: signals, brand }: BadgeColours,
): StatusBadge {
  switch (status?.toUpperCase()) {
    case 'ACTIVE':
    case 'LIVE':
      return { text: `🔴 ${i18n.t('formatters.live')}`, color: text.main, bgColor: signals.error };
    case 'SOON':
      return { text: `⏰ ${i18n.t('formatters.soon')}`, color: text.inverse, bgColor: signals.warning };
    default:
      return { text: i18n.t('formatters.open'), color: text.inverse, bgColor: brand.accent };
  }
}
