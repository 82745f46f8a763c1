import { act, renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { memberOf, newClient } from '#/core/session/testMember';
import { NotDoneError } from '#/core/write/failures';
import { useCreatePack, useDownloadSonicStickerPack, useRatePack } from './packMutations';
import { useSonicStickerPacksInfinite } from './packQueries';
import { useCreateSonicSticker, useSonicSticker, useSonicStickers, useStickerLibrary } from './stickerQueries';
import { useDetailSonicSticker } from './useDetailSonicSticker';

const keys = queryKeys.sonicStickers;
let answer: GivenAnswer;
let asked: { offset?: number }[];

beforeAll(() => {
  jest.spyOn(console, 'log').mockImplementation();
  answerRequests(({ params }) => {
    asked.push(params);
    return answer;
  });
});
beforeEach(() => {
  asked = [];
});

test.each([
  [404, 1],
  [403, 2],
])('a sticker that answers %i is asked for %i times and opens no sheet, not even later', async (status, tries) => {
  answer = { status };
  const client = newClient();
  const { result } = await renderHook(useDetailSonicSticker, { wrapper: memberOf(client) });
  await act(async () => result.current.ouvrir('s1'));
  await waitFor(() => expect(client.getQueryState(keys.detail('s1'))?.status).toBe('error'));
  await act(() => new Promise<void>((told) => setTimeout(told, 10)));
  await act(async () => void client.setQueryData(keys.detail('s1'), { id: 's1' }));
  await waitFor(() => expect(result.current.sticker).toEqual({ id: 's1' }));
  expect([result.current.visible, asked.length]).toEqual([false, tries]);

  await act(async () => result.current.ouvrir('s1'));
  expect(result.current.visible).toBe(true);
});

test('the market goes on where the server says, however few packs a page held', async () => {
  answer = { body: { data: [], meta: { offset: 40, limit: 20, hasMore: true } } };
  const { result } = await renderHook(() => useSonicStickerPacksInfinite('all', 'new'), {
    wrapper: memberOf(newClient()),
  });
  await waitFor(() => expect(result.current.hasNextPage).toBe(true));
  await act(() => result.current.fetchNextPage());
  expect(asked.map(({ offset }) => offset)).toEqual([0, 60]);
});

test.each([
  [false, 8],
  [true, '7'],
])('a download of a pack that the member had (%p) leaves its count at %p', async (alreadyDownloaded, downloadCount) => {
  answer = { body: { alreadyDownloaded } };
  const client = newClient();
  client.setQueryData(keys.pack('p1'), { downloadCount: '7', isDownloaded: false });
  client.setQueryData(keys.library, []);
  const { result } = await renderHook(useDownloadSonicStickerPack, { wrapper: memberOf(client) });
  await act(() => result.current.mutateAsync('p1'));
  expect(client.getQueryData(keys.pack('p1'))).toEqual({ downloadCount, isDownloaded: true });
  expect(client.getQueryState(keys.library)?.isInvalidated).toBe(true);
});

test('a rating makes no entry for a pack that nobody has read', async () => {
  answer = { body: { ratingAvg: 4, ratingCount: 1, myRating: 4 } };
  const client = newClient();
  const { result } = await renderHook(useRatePack, { wrapper: memberOf(client) });
  await act(() => result.current.mutateAsync({ packId: 'p1', rating: 4 }));
  expect(client.getQueryData(keys.pack('p1'))).toBeUndefined();
});

test('a sticker or a list of another shape is a failed load, which is not saved', async () => {
  answer = { body: {} };
  const client = newClient();
  const { result } = await renderHook(() => [useSonicSticker('s1'), useStickerLibrary(), useSonicStickers()], {
    wrapper: memberOf(client),
  });
  await waitFor(() => expect(result.current.map(({ isError }) => isError)).toEqual([true, true, true]), {
    timeout: 4000,
  });
});

test('a pack whose answer is lost is found, and not taken for an older one of its name', async () => {
  const older = { id: 'p1', name: 'Essai' };
  const client = newClient();
  client.setQueryData(keys.createdPacks, [older]);
  const { result } = await renderHook(useCreatePack, { wrapper: memberOf(client) });
  const create = () => result.current.mutateAsync({ name: 'Essai' });
  const lose = (stored: object[]) => answerRequests(({ method }) => (method === 'post' ? 'cut' : { body: stored }));
  lose([older, { ...older, id: 'p2' }]);
  expect(await act(create)).toMatchObject({ id: 'p2' });
  lose([older]);
  await act(() => expect(create()).rejects.toBeInstanceOf(NotDoneError));
});

const STICKER = { name: 'Essai', visualUri: 'file:///v', audioUri: 'file:///a' };

test.each([
  ['sticker', 'with the connection', useCreateSonicSticker, STICKER, 'cut'],
  ['sticker', 'before the server had stored it', useCreateSonicSticker, STICKER, { body: { data: [] } }],
  ['pack', 'with the connection', useCreatePack, { name: 'Essai' }, 'cut'],
] as const)(
  'a %s whose answer was lost %s is looked for before it is made again',
  async (_what, _when, useCreate, asked, looked) => {
    const client = newClient();
    client.setQueryData(keys.my, { data: [] });
    client.setQueryData(keys.createdPacks, []);
    const { result } = await renderHook<{ mutateAsync: (asked: never) => Promise<object> }, unknown>(useCreate, {
      wrapper: memberOf(client),
    });
    const create = () => result.current.mutateAsync({ ...asked } as never);
    answerRequests(({ method }) => (method === 'post' ? 'cut' : looked));
    await act(() => expect(create()).rejects.toThrow());
    const sent: unknown[] = [];
    answerRequests(({ method }) => {
      sent.push(method);
      return { body: { data: [{ id: 'made', name: 'Essai' }] } };
    });
    expect([await act(create), sent]).toMatchObject([{ id: 'made' }, ['get']]);
  },
);
