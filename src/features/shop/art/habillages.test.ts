import { estAutocollant, estTexture, idHabillage } from './habillages';

test.each([
  { previewData: { id: 'flamme' }, sticker: true, texture: false },
  { previewData: { id: 'grain' }, sticker: false, texture: true },
  { previewData: { id: 'constructor' }, sticker: false, texture: false },
  { previewData: { id: 7 }, sticker: false, texture: false },
  { previewData: {}, sticker: false, texture: false },
  { previewData: null, sticker: false, texture: false },
])('a klash wears only what the app can draw: $previewData', ({ previewData, sticker, texture }) => {
  const id = idHabillage(previewData);
  expect([estAutocollant(id), estTexture(id)]).toEqual([sticker, texture]);
});
