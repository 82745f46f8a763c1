/*
 * Serves the shop over HTTP: browsing, quotes, purchases, the collection and what a member wears.
 * A handler finds the member and the ware, leaves the rules to the till or the wardrobe, and
 * shapes the answer. Translation happens last and on copies, so the stored shelves and inventories
 * stay in French.
 */
import { type Context, Hono } from 'hono';
import { readsEnglish } from '../base/englishRefusals.ts';
import { notFound } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { levelOfMember } from '../progression/records.ts';
import { type ShopItem, shelvesIn } from './catalogue.ts';
import { inEnglish, itemInEnglish } from './inEnglish.ts';
import { packRecord, quoteOf, sellItem, sellPack } from './till.ts';
import { equipmentOf, grant, inventoryOf, wear } from './wardrobe.ts';

/**
 * Serves items and packs alike. The id may be anything from a request body; strict comparison
 * means that a missing or non-text value matches no ware and ends in notFound.
 */
function onShelf<Ware extends { id: string }>(wares: Ware[], wanted: unknown) {
  const ware = wares.find(({ id }) => id === wanted);
  if (!ware) throw notFound();
  return ware;
}

/**
 * Chooses the translation once per request and returns a function to map over items.
 */
const asRead = (world: World, c: Context) => (readsEnglish(world, c) ? itemInEnglish : (item: ShopItem) => item);

/** With what the member's level has unlocked by now. */
function collectionOf(world: World, member: Member) {
  // Level rewards are handed out here, when the collection is read, and not at the moment the
  // level is reached. At level 27 the 'veteran' badge (25) is granted and the 'platine' frame (30)
  // is not. Reading again adds nothing, because grant passes over what is owned.
  const level = levelOfMember(world, member.id);
  for (const item of shelvesIn(world).items) {
    if (item.currency === 'XP_UNLOCK' && level >= (item.requiredLevel ?? 0)) grant(world, member, item);
  }
  return inventoryOf(world, member);
}

export const shopRoutes = (world: World) =>
  new Hono()
    .get('/shop/items', (c) => {
      signedIn(world, c);
      const { items } = shelvesIn(world);
      // A missing, zero or unreadable limit becomes 20. The shelves hold 21 items, so the default
      // leaves out the last one and hasMore is true; a larger limit is the way to see it, as there
      // is no offset.
      const limit = Number(c.req.query('limit')) || 20;
      return c.json({ data: items.slice(0, limit).map(asRead(world, c)), meta: { hasMore: items.length > limit } });
    })
    .get('/shop/items/:id/quote', (c) =>
      c.json(quoteOf(world, signedIn(world, c), onShelf(shelvesIn(world).items, c.req.param('id')))),
    )
    .post('/shop/purchase', async (c) => {
      const member = signedIn(world, c);
      // The ware is looked up on this world's shelves, so sellItem gets the object whose stock it
      // has to count.
      return c.json(sellItem(world, member, onShelf(shelvesIn(world).items, (await bodyOf(c)).shopItemId)));
    })
    .get('/shop/packs', (c) => {
      const member = signedIn(world, c);
      // The record is built before any translation, since it compares ids and prices; the English
      // version then changes the texts alone.
      const packs = shelvesIn(world).packs.map((pack) => packRecord(world, member, pack));
      if (!readsEnglish(world, c)) return c.json(packs);
      return c.json(
        packs.map((pack) => ({ ...pack, name: inEnglish(pack.name), items: pack.items.map(itemInEnglish) })),
      );
    })
    .post('/shop/packs/:id/purchase', (c) =>
      c.json(sellPack(world, signedIn(world, c), onShelf(shelvesIn(world).packs, c.req.param('id')))),
    )
    .get('/shop/inventory', (c) => {
      const read = asRead(world, c);
      const entries = collectionOf(world, signedIn(world, c));
      // New entries around the stored ones: assigning shopItem in place would leave the English
      // text in the inventory.
      return c.json(entries.map((entry) => ({ ...entry, shopItem: read(entry.shopItem) })));
    })
    .get('/shop/equipment', (c) => c.json(equipmentOf(world, signedIn(world, c))))
    .get('/shop/equipment/:id', (c) => {
      signedIn(world, c);
      // Looks among all members of the world, so the equipment of somebody else can be read too.
      const member = world.members.find(({ id }) => id === c.req.param('id'));
      if (!member) throw notFound('Ce membre est introuvable.');
      return c.json(equipmentOf(world, member));
    })
    .post('/shop/equip', async (c) => {
      const member = signedIn(world, c);
      wear(world, member, text((await bodyOf(c)).shopItemId), true);
      // Answers with the whole equipment, because putting one item on may have taken another off.
      return c.json(equipmentOf(world, member));
    })
    .post('/shop/unequip/:id', (c) => {
      wear(world, signedIn(world, c), c.req.param('id'), false);
      return c.body(null, 204);
    });
