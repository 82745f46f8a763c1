import { QueryClient } from '@tanstack/react-query';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { createMoneyIntention } from '#/core/money/moneyIntention';
import type { ShopItem, ShopPack, ShopQuote } from '#/features/shop/shopRecords';
import { i18n } from '#/i18n/i18n';
import { purchaseKind, purchaseToast } from './purchaseKind';
import { verdictDeLObjet, verdictDuPack } from './verdicts';

beforeAll(() => jest.spyOn(console, 'log').mockImplementation());

const plain = (text: string | null) => text?.replace(/\s/g, ' ') ?? null;

test.each<[string, GivenAnswer, number, RegExp, boolean]>([
  ['done', { body: { newBalance: 300 } }, 300, /dans ta collection/, false],
  ['refused', { status: 400 }, 500, /Rien n'a été prélevé/, false],
  ['owned', { status: 400, body: { message: 'Vous possédez déjà cet objet' } }, 500, /déjà dans ta collection/, false],
  ['ours', { status: 400, body: { code: 'already_owned' } }, 500, /déjà dans ta collection/, false],
  ['done without a word on the balance', { body: {} }, 500, /dans ta collection/, false],
  ['garbled', { body: '<html>' }, 500, /non confirmé/, true],
])('a purchase that is %s', async (id, answer, balance, said, keepsItsKey) => {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const quote = queryKeys.shop.devis(id);
  for (const key of [queryKeys.user.balance, quote]) client.setQueryData(key, 500);
  const keys = new Set();
  answerRequests(({ url, headers }) => {
    if (url !== '/shop/purchase') return { status: 400 };
    keys.add(headers['X-Idempotency-Key']);
    return answer;
  });
  const messages: string[] = [];
  // Twice, as from a sheet that is closed and opened again.
  for (const _ of [1, 2]) {
    const intention = createMoneyIntention(purchaseKind, client);
    intention.review({ genre: 'objet', id, nom: 'Flamme', equiper: false });
    await intention.send((outcome, { asked }) => messages.push(purchaseToast(outcome, asked).message));
  }
  expect(messages.at(-1)).toMatch(said);
  expect(keys.size).toBe(keepsItsKey ? 1 : 2);
  expect(client.getQueryData(queryKeys.user.balance)).toBe(balance);
  expect(client.getQueryState(quote)?.isInvalidated).toBe(true);
});

test.each([
  ['objet', '/shop/inventory', [{ shopItem: { id: 'x', name: 'Cible', type: 'KLASH_STICKER' } }]],
  ['pack', '/shop/packs', [{ id: 'x', name: 'Départ', price: 1, purchased: true, items: [] }]],
] as const)('without any answer, an %s that is in the collection by now was bought', async (genre, url, body) => {
  answerRequests((request) => (request.url === url ? { body } : { status: 500 }));
  const intention = createMoneyIntention(purchaseKind, new QueryClient());
  intention.show();
  intention.review({ genre, id: 'x', nom: 'Cible', equiper: false });
  await intention.send();
  expect(intention.state.read().outcome?.type).toBe('done');
});

test.each<[Partial<ShopQuote> | undefined, boolean, string | null]>([
  [undefined, false, null],
  [{ purchasable: true }, true, null],
  [{ reason: 'insufficient_balance', missingAmount: 50_000 }, false, 'Il te manque 500 ZUV.'],
  [{ reason: 'insufficient_balance' }, false, 'Ton solde ne suffit pas pour cet objet.'],
  [{ reason: 'constructor' }, false, "Cet achat n'est pas possible pour l'instant."],
])('an item quoted %j', (quote, possible, raison) => {
  const verdict = verdictDeLObjet(
    { price: 100 } as ShopItem,
    quote && ({ purchasable: false, ...quote } as ShopQuote),
    i18n.t,
  );
  expect([verdict.possible, plain(verdict.raison)]).toEqual([possible, raison]);
});

test.each<[Partial<ShopPack>, number | null, boolean, string | null]>([
  [{}, 100_000, true, null],
  [{}, null, true, null],
  [{}, 50_000, false, 'Il te manque 500 ZUV.'],
  [{ ownedItemCount: 2 }, 0, false, 'Tu as déjà tout ce pack.'],
  [{ purchased: true }, 100_000, false, null],
])('a pack %j with a balance of %p', (fields, solde, possible, raison) => {
  const verdict = verdictDuPack(
    { price: 100_000, items: [{}, {}], ownedItemCount: 0, ...fields } as ShopPack,
    solde,
    i18n.t,
  );
  expect([verdict.possible, plain(verdict.raison)]).toEqual([possible, raison]);
});
