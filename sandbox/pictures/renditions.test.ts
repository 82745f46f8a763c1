import { lireBmp } from '#/design/images/bmp';
import { renderPicture } from './renditions.ts';

const read = async (address: string) => {
  const picture = await renderPicture(address);
  return lireBmp(new Uint8Array(picture?.body ?? []));
};

test('the app reads colours from the small renditions', async () => {
  const clay = await read('w_8,h_8,c_scale,f_bmp/v1/scenes/tennis-terre.png');
  expect(clay).toMatchObject({ largeur: 8, hauteur: 8, basEnHaut: true });
  const [red = 0, green = 0, blue = 0] = clay?.pixels[0] ?? [];
  expect(red).toBeGreaterThan(150);
  expect(red).toBeGreaterThan(green + blue / 2);

  const crest = await read('w_32,h_32,c_scale,f_bmp/v1/crests/cobalt.png');
  expect([crest?.alphas?.[0], crest?.alphas?.[16 * 32 + 16]]).toEqual([0, 255]);
});

test.each([
  ['v1/scenes/football-stade.png', 1200, 675],
  ['w_300,h_300,c_fill,q_auto:good,f_auto/v1/scenes/football-stade.png', 300, 300],
  ['w_384,h_384,c_limit,q_auto:good,f_auto/v1/scenes/football-stade-miroir.png', 384, 216],
  ['w_2000,c_limit/w_96,h_96,c_fill,g_face,q_auto,f_webp/v1/portraits/noor.png', 96, 96],
])('%s is %i × %i', async (address, width, height) => {
  const png = Buffer.from((await renderPicture(address))?.body ?? []);
  expect([png.readUInt32BE(16), png.readUInt32BE(20)]).toEqual([width, height]);
});

test.each(['v1/scenes/../../package.json', 'v1/scenes/personne-ici.png', 'v1/autre/chose.png', ''])(
  '« %s » is no picture',
  (address) => expect(renderPicture(address)).toBeUndefined(),
);
