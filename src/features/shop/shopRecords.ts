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
  badge: { rarity: string; icon?: string; color?: string; label?: string; name: string } | null;
  title: { text: string; rarity: string } | null;
}

export interface ShopItemPage {
  data: ShopItem[];
  meta: { hasMore: boolean };
}

/** Items sold together at one price. Amounts are in hundredths of a ZUV. */
export interface ShopPack {
  id: string;
  name: string;
  items: Pick<ShopItem, 'id' | 'name' | 'type' | 'rarity' | 'imageUrl' | 'previewData'>[];
  price: number;
  /** What the items cost one by one. */
  itemsTotalPrice: number;
  purchased: boolean;
  ownedItemCount: number;
  availableUntil: string | null;
}

/** What the server says of buying an item now. Amounts are in hundredths of a ZUV. */
export interface ShopQuote {
  purchasable: boolean;
  /** Why not, such as "insufficient_balance". The server may send codes that the app doesn't know. */
  reason?: string;
  price: number;
  balanceAfter: number;
  missingAmount: number | null;
}

export interface ShopPurchaseResult {
  newBalance?: number;
}
