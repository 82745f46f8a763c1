import { QueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Status } from './status';
import { apercuDeLaCitation, statutEnCache, texteDeLaCitation } from './statusPreviews';

const [MINT, SUNSET] = [
  ['#10B981', '#059669'],
  ['#F2674E', '#C2185B'],
];

test.each([
  [{ type: 'IMAGE', thumbUrl: 'a.jpg' }, { url: 'a.jpg' }],
  [{ type: 'AUDIO' }, { couleurs: SUNSET, glyphe: 'mic', texte: null }],
  [
    { type: 'TEXT', caption: ' ', title: ' Lac ' },
    { couleurs: SUNSET, glyphe: null, texte: 'Lac', police: null },
  ],
  [
    { type: 'TEXT', backgroundPreset: 99, fontPreset: 2 },
    { couleurs: MINT, police: 'Geist_400Regular' },
  ],
])('the miniature of %j', (snapshot, apercu) => {
  expect(apercuDeLaCitation(snapshot, null)).toMatchObject(apercu);
});

test("a quote keeps its own look beside the archive's row, which has none", () => {
  const archived = { id: 's1', type: 'TEXT', content: 'Lac', expiresAt: '2026-01-01T00:00:00Z' } as unknown as Status;
  const snapshot = { type: 'TEXT', caption: 'Lac', backgroundPreset: 15, fontPreset: 2 };
  expect(apercuDeLaCitation(snapshot, archived)).toEqual(apercuDeLaCitation(snapshot, null));
});

test('a status that is still cached says more than its snapshot', () => {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const status = { id: 's1', type: 'EVENT_SHARE', event: { title: 'La finale', imageUrl: 'b.jpg' } };
  client.setQueryData(queryKeys.status.tray, { entries: [] });
  client.setQueryData(queryKeys.status.userStatuses('lea'), { statuses: [null, status] });
  const snapshot = { type: 'EVENT_SHARE', title: 'Un événement' };
  const cached = statutEnCache(client, 's1');
  expect(apercuDeLaCitation(snapshot, cached)).toEqual({ genre: 'image', url: 'b.jpg' });
  expect([texteDeLaCitation(snapshot, cached), statutEnCache(client, 's2')]).toEqual(['La finale', null]);
});
