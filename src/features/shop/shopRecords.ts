export type ShopItemType = 'BADGE' | 'AVATAR_FRAME' | 'KLASH_STICKER' | 'KLASH_TEXTURE' | 'GIF_PACK' | 'EMOTE';

/** A cosmetic item of the catalogue. */
export interface ShopItem {
  id: string;
  name: string;
  description?: string;
  type: ShopItemType;
  rarity: string;
  /** In hundredths of a ZUV. */
  price: number | null;
  /** "XP_UNLOCK" for what comes with a level and is never sold. */
  currency: string;
  requiredLevel: number | null;
  imageUrl?: string;
  /** `id` names the sticker or the texture of a klash skin. */
  previewData: { id?: string; icon?: string; color?: string } | null;
  isActive: boolean;
  isArchived: boolean;
  sortOrder: number;
  availableUntil: string | null;
  startsAt: string | null;
  maxStock: number | null;
  stockRemaining?: number;
  soldCount: number;
}

/** An item that the member owns. */
export interface InventoryItem {
  id: string;
  shopItemId: string;
  shopItem?: ShopItem;
  isEquipped: boolean;
}

/** What a member wears. */
export interface Equipment {
  klashSticker: ShopItem | null;
  klashTexture: ShopItem | null;
  badge: { rarity: string; icon: string; color: string; label: string; name: string } | null;
  title: { text: string; rarity: string } | null;
}
