import { gifsOf, nextGifOffset } from './gifs';

const page = (offset: number, count: number, ...ids: string[]) => ({
  data: ids.map((id) => ({ id, url: id, previewUrl: id })),
  pagination: { offset, count, totalCount: 30 },
});

test('pages follow one another up to the total, and an empty one ends them', () => {
  expect([page(0, 24), page(24, 6), page(24, 0)].map(nextGifOffset)).toEqual([24, undefined, undefined]);
});

test('a GIF on two pages is shown once', () => {
  expect(gifsOf([page(0, 2, 'a', 'b'), page(2, 2, 'b', 'c')]).map(({ id }) => id)).toEqual(['a', 'b', 'c']);
});
