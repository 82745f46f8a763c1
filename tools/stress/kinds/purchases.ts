import { purchaseKind } from '#/features/shop/store/purchaseKind';
import { itemsOf, shelvesIn } from '../../../sandbox/shop/catalogue.ts';
import { stressKind } from './stressKind.ts';

export const purchases = stressKind({
  money: purchaseKind,
  weight: 3,
  route: '/purchase',
  pressesAgain: true,
  repeatsAnew: true,
  draw: ({ world, random, turn }) => {
    const nom = `Objet ${turn}`;
    const price = 50_000 + turn;
    const isSoldOut = random.next() < 0.1;
    const items = itemsOf('BADGE', [[String(turn), nom, 'RARE', { price, maxStock: isSoldOut ? 0 : null }]]);
    const id = `badge-${turn}`;
    const genre = random.pick(['objet', 'pack'] as const);
    if (genre === 'pack') shelvesIn(world).packs.push({ id, name: nom, items, price, availableUntil: null });
    else shelvesIn(world).items.push(...items);
    return { genre, id, nom, equiper: false };
  },
  doneFor: (world, { nom }) =>
    world.members
      .filter(({ password }) => password)
      .flatMap(({ id }) =>
        world.ledger
          .ofMember(id)
          .filter(({ description }) => description === nom)
          .map(() => id),
      ),
});
