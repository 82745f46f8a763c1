import type { Equipment } from '#/features/shop/shopRecords';

const RARITY_EMOJI: Record<string, string> = { COMMON: '⚪', RARE: '🔵', EPIC: '🟣', LEGENDARY: '🟡' };

/** The member's badge and title, to follow the first line of a shared text. */
export function equipmentSuffix(equipment?: Equipment | null): string {
  const { badge, title } = equipment ?? {};
  const badgePart = badge ? ` ${RARITY_EMOJI[badge.rarity] ?? ''} ${badge.label || badge.name}` : '';
  return title ? `${badgePart} [${title.text}]` : badgePart;
}
