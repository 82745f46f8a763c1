/*
 * Decides whether a member may buy an item or a pack, takes the money and hands over the goods.
 * Both kinds of sale check their own rules first and then meet in charge, which moves the money,
 * counts the stock, grants the items and announces the new balance. None of this awaits, so no
 * other request can come between a check and the payment.
 */
import { rooms } from '../base/channel.ts';
import { perWorld } from '../base/feature.ts';
import { purse } from '../base/ledger.ts';
import { Refusal } from '../base/refusal.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { levelOfMember } from '../progression/records.ts';
import type { Pack, ShopItem } from './catalogue.ts';
import { grant, owns } from './wardrobe.ts';

const TILL = 'shop';

/** Member id and pack id. */
const boughtPacksIn = perWorld(() => new Set<string>());

/**
 * The end itself is already too late: at exactly availableUntil the ware has ended. Null means no
 * end.
 */
const hasEnded = (world: World, { availableUntil }: Pack | ShopItem) =>
  availableUntil !== null && Date.parse(availableUntil) <= world.clock.now();

/**
 * Gives the first obstacle that lies in the item and not in the buyer, or undefined when there is
 * none. 'sceau' starts with 50 of 50 sold and is out of stock at once.
 */
function whyUnavailable(world: World, item: ShopItem) {
  if (!item.isActive || item.isArchived) return 'item_unavailable';
  if (hasEnded(world, item)) return 'item_expired';
  if (item.maxStock !== null && item.soldCount >= item.maxStock) return 'out_of_stock';
}

export function quoteOf(world: World, member: Member, item: ShopItem) {
  const price = item.price ?? 0;
  const balanceAfter = world.ledger.balance(purse(member.id)) - price;
  // The order matters, as the first reason that applies is the one reported. A member below level
  // 40 who is also too poor for 'crane' reads 'level_required'.
  const reasons = [
    owns(world, member, item) && 'already_owned',
    whyUnavailable(world, item),
    item.currency === 'XP_UNLOCK' && 'xp_unlock_only',
    levelOfMember(world, member.id) < (item.requiredLevel ?? 0) && 'level_required',
    balanceAfter < 0 && 'insufficient_balance',
  ];
  const reason = reasons.find(Boolean) || undefined;
  // The missing amount is given whatever the reason: a balance of 400,000 against a price of
  // 600,000 leaves -200,000, so 200,000 is missing.
  return { purchasable: !reason, reason, price, balanceAfter, missingAmount: balanceAfter < 0 ? -balanceAfter : null };
}

function charge(world: World, member: Member, price: number, description: string, items: ShopItem[]) {
  // For a pack this is the only look at the balance; a single item has been through quoteOf
  // already.
  if (world.ledger.balance(purse(member.id)) < price)
    throw new Refusal(400, 'Solde insuffisant.', { code: 'insufficient_balance' });
  world.ledger.move(purse(member.id), TILL, price, { type: 'SHOP_PURCHASE', description });
  for (const item of items) {
    // Has to be the shelf's own object, or the stock would never run out.
    item.soldCount += 1;
    grant(world, member, item);
  }
  const balance = world.ledger.balance(purse(member.id));
  world.channel.push(rooms.member(member.id), 'wallet:balance_update', { balance, reason: 'shop_purchase' });
  return { newBalance: balance };
}

export function sellItem(world: World, member: Member, item: ShopItem) {
  const { reason, price } = quoteOf(world, member, item);
  if (reason) throw new Refusal(400, 'Cet achat est impossible.', { code: reason });
  return charge(world, member, price, item.name, [item]);
}

/**
 * The total counts the items already owned as well, so it doesn't change from member to member;
 * ownedItemCount does.
 */
export const packRecord = (world: World, member: Member, pack: Pack) => ({
  ...pack,
  itemsTotalPrice: pack.items.reduce((sum, { price }) => sum + (price ?? 0), 0),
  purchased: boughtPacksIn(world).has(`${member.id} ${pack.id}`),
  ownedItemCount: pack.items.filter((item) => owns(world, member, item)).length,
});

export function sellPack(world: World, member: Member, pack: Pack) {
  const refusal = (code: string) => new Refusal(409, 'Cet achat est impossible.', { code });
  // Owned items are left out of the grant and of the stock check, so one that has sold out doesn't
  // block the pack. The price stays whole: a member who owns 'points' pays 220,000 for 'depart'
  // and receives two items.
  const missing = pack.items.filter((item) => !owns(world, member, item));
  if (packRecord(world, member, pack).purchased) throw refusal('pack_already_purchased');
  if (missing.length === 0) throw refusal('pack_nothing_to_grant');
  if (hasEnded(world, pack) || missing.some((item) => whyUnavailable(world, item)))
    throw refusal('pack_item_unavailable');
  const receipt = charge(world, member, pack.price, pack.name, missing);
  // Noted after the charge: a sale refused for lack of money leaves the pack open to a second try.
  boughtPacksIn(world).add(`${member.id} ${pack.id}`);
  return receipt;
}
