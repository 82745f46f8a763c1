import type { InventoryItem } from '#/features/shop/shopRecords';
import { champsModifies, couperBio, reprendre, verdictLocalPseudo } from './editRules';
import { raisonEchecEmail, raisonEchecProfil, refusalOf } from './failureReasons';
import { autocollantsPossedes, estEquipe } from './ownedStickers';
import { chargeDeModification } from './updatePayload';

test('blanks around a text are no change, and changes are named in the order of the form', () => {
  const held = { pseudo: 'zed', bio: 'Salut', photo: null, couverture: 'https://a.test/c.png' };
  expect(champsModifies(held, { ...held, pseudo: 'zed ', bio: ' Salut\n' })).toEqual([]);
  expect(champsModifies(held, { ...held, couverture: null, pseudo: 'Zed' })).toEqual(['pseudo', 'couverture']);
});

test('what another phone has saved shows, but where the member has typed', () => {
  const held = { pseudo: 'zed', bio: 'Salut', photo: null, couverture: null };
  const served = { ...held, bio: 'Venue d’ailleurs', photo: 'https://a.test/p.png' };
  expect(reprendre(held, held, served)).toEqual(served);
  expect(reprendre({ ...held, bio: 'Salut toi' }, held, served)).toEqual({ ...served, bio: 'Salut toi' });
});

test('a bio is never cut inside an emoji', () => {
  expect(couperBio('😀'.repeat(201), 200)).toBe('😀'.repeat(200));
});

test.each([
  [' zed ', 'inchange'],
  ['é', 'court'],
  ['ab-c', 'caracteres'],
  ['zéd', 'caracteres'],
  ['Zed', 'libre'],
  ['zed_2', undefined],
])('"%s" in place of zed: %s', (entered, verdict) => {
  expect(verdictLocalPseudo(entered, 'zed')).toBe(verdict);
});

test.each([
  [{ bio: ' Salut ' }, {}],
  [{ bio: '' }, { bio: '' }],
  [
    { username: 'Zed ', avatarUrl: null },
    { username: 'Zed', avatarUrl: null },
  ],
])('the change %j sends %j', (change, payload) => {
  const held = { username: 'zed', bio: 'Salut', avatarUrl: 'https://a.test/p.png', coverUrl: null };
  expect(chargeDeModification(held, { ...held, ...change })).toEqual(payload);
});

const refusal = (status: number | undefined, data: object) => refusalOf({ response: { status, data } });

test.each([
  [undefined, {}, 'horsLigne'],
  [429, {}, 'tropDEnvois'],
  [413, {}, 'imageLourde'],
  [409, { code: 'username_reserved' }, 'pseudoReserve'],
  [409, {}, 'pseudoPris'],
  [400, { message: "Le nom d'utilisateur change tous les 30 jours" }, 'pseudoDelai'],
  [400, { message: ['Format', 3, 'du Nom d’utilisateur'] }, 'pseudoForme'],
  [400, { message: 'Ce format ne doit pas dépasser 5 Mo' }, 'imageLourde'],
  [400, { message: 'FORMAT inconnu' }, 'imageFormat'],
  [500, { message: 'format' }, 'autre'],
])('a save refused with %s %j: %s', (status, body, reason) => {
  expect(raisonEchecProfil(...refusal(status, body))).toBe(reason);
});

test.each([
  [409, { code: 'email_otp_invalid' }, 'codeInvalide'],
  [503, { code: 'email_delivery_unavailable' }, 'envoiIndisponible'],
  [410, {}, 'codeExpire'],
  [429, {}, 'tropDEssais'],
  [409, {}, 'adresseUtilisee'],
  [400, { message: 'Adresse actuelle invalide' }, 'memeAdresse'],
  [400, { message: 'Invalide' }, 'adresseInvalide'],
  [401, { message: 'Code incorrect' }, 'codeInvalide'],
  [undefined, {}, 'autre'],
])('a new address refused with %s %j: %s', (status, body, reason) => {
  expect(raisonEchecEmail(...refusal(status, body))).toBe(reason);
});

test('only known stickers are offered, the worn one first, and one is worn at a time', () => {
  const item = (shopItemId: string, type: string, id: string, isEquipped = false) =>
    ({ shopItemId, isEquipped, shopItem: { name: id, type, previewData: { id } } }) as InventoryItem;
  const stickers = autocollantsPossedes([
    item('b', 'KLASH_STICKER', 'flamme'),
    item('c', 'KLASH_STICKER', 'inconnu'),
    item('d', 'KLASH_TEXTURE', 'flamme'),
    item('a', 'KLASH_STICKER', 'cible', true),
  ]);
  expect(stickers.map(({ shopItemId }) => shopItemId)).toEqual(['a', 'b']);
  expect(stickers.map((one) => estEquipe(one, { id: 'b', equipe: true }))).toEqual([false, true]);
  expect(stickers.map((one) => estEquipe(one, { id: 'b', equipe: false }))).toEqual([true, false]);
});
