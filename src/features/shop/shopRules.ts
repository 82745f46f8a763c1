import { answerOf } from '#/core/api/apiErrors';
import { fieldsOf, textOf } from '#/core/api/servedRows';
import { JOUR } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';
import type { InventoryItem, ShopItem, ShopItemType, ShopPack } from './shopRecords';
import { ORDRE_RARETE, type Rarete, rareteDe, typeDuFiltre } from './shopVocabulary';

type PurchaseBlockReason = 'ALREADY_OWNED' | 'NOT_AVAILABLE' | 'SOLD_OUT' | 'LEVEL_TOO_LOW' | 'INSUFFICIENT_BALANCE';

export interface ShopItemContext extends ShopItem {
  isOwned: boolean;
  isEquipped: boolean;
  purchaseBlockReason: PurchaseBlockReason | null;
  canPurchase: boolean;
}

interface Buyer {
  ownedIds: ReadonlySet<string>;
  equippedIds: ReadonlySet<string>;
  /** In hundredths of a ZUV. */
  balance: number;
  level: number;
}

const comesWithALevel = ({ currency }: ShopItem) => currency === 'XP_UNLOCK';

/** A date that can't be read blocks nothing: the server has the last word. */
function blockReason(item: ShopItem, { ownedIds, balance, level }: Buyer, now: number): PurchaseBlockReason | null {
  const { availableUntil, startsAt, maxStock, requiredLevel } = item;
  if (ownedIds.has(item.id)) return 'ALREADY_OWNED';
  if (!item.isActive || item.isArchived) return 'NOT_AVAILABLE';
  if (availableUntil && Date.parse(availableUntil) < now) return 'NOT_AVAILABLE';
  if (startsAt && Date.parse(startsAt) > now) return 'NOT_AVAILABLE';
  if (maxStock != null && (item.stockRemaining ?? maxStock - item.soldCount) <= 0) return 'SOLD_OUT';
  if (requiredLevel != null && level < requiredLevel) return 'LEVEL_TOO_LOW';
  if (comesWithALevel(item)) return 'NOT_AVAILABLE';
  return balance < (item.price ?? 0) ? 'INSUFFICIENT_BALANCE' : null;
}

export function deriveShopItemContext(item: ShopItem, buyer: Buyer): ShopItemContext {
  const purchaseBlockReason = blockReason(item, buyer, serverNow());
  return {
    ...item,
    isOwned: buyer.ownedIds.has(item.id),
    isEquipped: buyer.equippedIds.has(item.id),
    purchaseBlockReason,
    canPurchase: purchaseBlockReason === null,
  };
}

export function rareteDuPack({ items }: ShopPack): Rarete {
  const held = new Set(items.map(({ rarity }) => rareteDe(rarity)));
  return ORDRE_RARETE.filter((rarete) => held.has(rarete)).pop() ?? 'COMMON';
}

/** The level that unlocks an item which is never sold. */
export const reserveAuNiveau = (item: ShopItem) =>
  comesWithALevel(item) && item.requiredLevel != null && item.requiredLevel > 0 ? item.requiredLevel : null;

export const objetsDuType = (items: readonly ShopItem[], type: ShopItemType) =>
  items.filter((item) => item.type === type && !item.isArchived).sort((a, b) => a.sortOrder - b.sortOrder);

export function compteDuFiltre(filtre: string, items: readonly ShopItem[], packs?: readonly ShopPack[] | null) {
  if (filtre === 'PACKS') return packs?.length ?? null;
  const type = typeDuFiltre(filtre);
  return type && objetsDuType(items, type).length;
}

/** A date that can't be read keeps the item out of the window. */
const estEnVente = ({ isActive, isArchived, availableUntil, startsAt }: ShopItem, now: number) =>
  isActive &&
  !isArchived &&
  (!availableUntil || Date.parse(availableUntil) > now) &&
  (!startsAt || Date.parse(startsAt) <= now);

export function objetALaUne(items: readonly ShopItem[] | null | undefined, ownedIds: ReadonlySet<string>, now: number) {
  const enVente = items?.filter((item) => estEnVente(item, now)) ?? [];
  return enVente.find(({ id }) => !ownedIds.has(id)) ?? enVente[0] ?? null;
}

/** A day that has begun counts. */
export function joursRestants(fin: string | null | undefined, now: number) {
  const reste = Date.parse(fin ?? '') - now;
  return reste > 0 ? Math.ceil(reste / JOUR) : null;
}

/** In whole percent. */
export const economieDuPack = ({ price, itemsTotalPrice }: ShopPack) =>
  itemsTotalPrice > 0 && price < itemsTotalPrice
    ? Math.round(((itemsTotalPrice - price) / itemsTotalPrice) * 100)
    : null;

export function avanceeCollection(items: readonly ShopItem[], ownedIds: ReadonlySet<string>) {
  const comptes = items.filter(({ isArchived }) => !isArchived);
  const possedes = comptes.filter(({ id }) => ownedIds.has(id)).length;
  return { possedes, total: comptes.length, part: comptes.length > 0 ? possedes / comptes.length : 0 };
}

const OWNED = ['already_owned', 'pack_already_purchased', 'pack_nothing_to_grant'];

/** "refus" is a no; "echec" leaves open whether the purchase went through. */
export function issueEchecAchat(failure: unknown): 'dejaAToi' | 'objetDuPackIndisponible' | 'refus' | 'echec' {
  const answer = answerOf(failure);
  const status = answer?.status ?? 0;
  const { code, message } = fieldsOf(answer?.data);
  if (OWNED.includes(String(code))) return 'dejaAToi';
  if (status === 400 && /possédez déjà/i.test(textOf(message) ?? '')) return 'dejaAToi';
  if (code === 'pack_item_unavailable') return 'objetDuPackIndisponible';
  return status >= 400 && status < 500 && status !== 408 && status !== 429 ? 'refus' : 'echec';
}

export function equipesParType<Entry extends InventoryItem>(inventaire: readonly Entry[] | null | undefined) {
  const equipes = new Map<ShopItemType, Entry>();
  for (const entry of inventaire ?? []) {
    if (entry.isEquipped && entry.shopItem) equipes.set(entry.shopItem.type, entry);
  }
  return equipes;
}
