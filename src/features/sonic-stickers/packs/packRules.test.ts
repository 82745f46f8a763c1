import type { SonicSticker, SonicStickerPack } from '#/features/sonic-stickers/sonicSticker';
import { createTextSaver } from './editor/textSaver';
import { avecNombre, stickerLength } from './packLabels';
import { cleRefusPack } from './packRefusals';
import { composerPackDeLAuteur, estHorsMarche, manqueAvantSoumission, packsIn, parCreation } from './packRules';

const pack = (fields: object) => ({ id: 'p', name: 'Pack', status: 'PUBLISHED', ...fields }) as SonicStickerPack;
const refusal = (error: unknown, code?: string) => ({ isAxiosError: true, code, response: { data: { error } } });

test.each([
  [refusal('pack_empty'), 'sonic.packs.submitBlockedNoSticker'],
  [refusal('', 'pack_not_found'), 'sonic.packs.goneMessage'],
  [refusal('toString'), null],
  [{ code: 'ERR_NETWORK' }, null],
  [null, null],
])('the refusal %j reads as %s', (failure, key) => expect(cleRefusPack(failure)).toBe(key));

test.each([
  [{}, false],
  [{ isPublished: false }, true],
  [{ isActive: false }, true],
  [{ status: undefined }, true],
])('a published pack with %j is off the market: %s', (fields, isOff) =>
  expect(estHorsMarche(pack(fields))).toBe(isOff),
);

test.each([
  [{ coverUrl: '', stickerCount: 0 }, 'sonic.packs.submitBlockedNoCover'],
  [{ coverUrl: 'c', stickerCount: '0' }, 'sonic.packs.submitBlockedNoSticker'],
  [{ coverUrl: 'c' }, 'sonic.packs.submitBlockedNoSticker'],
  [{ coverUrl: 'c', stickerCount: '2' }, undefined],
])('a pack with %j lacks %s', (fields, key) => expect(manqueAvantSoumission(pack(fields))).toBe(key));

test('a list is read bare or in a record, newest first, undated packs last', () => {
  const served = [
    pack({ id: 'a' }),
    pack({ id: 'b', createdAt: '2026-01-01' }),
    null,
    pack({ id: 'c', createdAt: '2026-02-01' }),
  ];
  for (const body of [served, { total: 4, packs: served }]) {
    expect(
      packsIn(body)
        .sort(parCreation)
        .map(({ id }) => id),
    ).toEqual(['c', 'b', 'a']);
  }
});

test("an author's pack holds their stickers that point to it and aren't hidden", () => {
  const own = [
    { id: 'a', packId: 'p' },
    { id: 'b', packId: 'p', isHidden: true },
    { id: 'c', packId: 'q' },
  ];
  expect(composerPackDeLAuteur(pack({}), own as SonicSticker[])).toMatchObject({
    stickers: [{ id: 'a' }],
    stickerCount: 1,
  });
});

test('counts are grouped, and lengths rounded to a tenth', () => {
  expect(avecNombre('1234 notes', 1234)).toBe('1\u202f234 notes');
  const lengths = ['2.46', 0, 'x'].map((audioDuration) => stickerLength({ audioDuration } as SonicSticker));
  expect(lengths).toEqual([expect.stringMatching(/^2[.,]5\ss$/), '—', '—']);
});

test('a text is sent once for each change, again after a failure, and an emptied name never', async () => {
  const save = createTextSaver();
  const send = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  const typed = ['  ', ' Old ', 'New', 'New', 'New ', 'Old'];
  const taken: boolean[] = [];
  for (const text of typed) taken.push(await save('name', text, 'Old', send));
  expect(taken).toEqual([true, true, false, true, true, true]);
  // The second is on its way already, and the third takes it back.
  await Promise.all(['New', 'New ', 'Old'].map((text) => save('name', text, 'Old', send)));
  await save('description', ' ', 'Something', send);
  const names = ['New', 'New', 'Old', 'New', 'Old'].map((name) => ({ name }));
  expect(send.mock.calls.flat()).toEqual([...names, { description: '' }]);
});
