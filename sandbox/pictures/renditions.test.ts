import { readdirSync } from 'node:fs';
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

const SCENES = readdirSync(`${__dirname}/scenes`).map((file) => file.replace('.svg', ''));

// A scene that the library can't draw ends the process. How it lies in its frame decides that, so a tenth of each size
// that the app asks for will do, but for headers; the closest framing reaches farthest beyond its frame.
test('every scene can be drawn in every shape', async () => {
  const fills = ['64,h_64', '108,h_68', '108,h_81', '108,h_90', '54,h_72', '48,h_72', '60,h_32'];
  const shapes = ['w_64,h_64,c_limit', 'w_8,h_8,c_scale,f_bmp', ...fills.map((size) => `w_${size},c_fill`)];
  const blurred = ['w_384,c_limit,e_blur:1200,q_auto:low,f_auto', 'w_20,h_20,c_fill,e_blur:1000'];
  const framed = SCENES.flatMap((scene) => [scene, `${scene}-miroir`, `${scene}-pres`]);
  const addresses = [
    ...[...shapes, ...blurred].flatMap((shape) => framed.map((scene) => `${shape}/v1/scenes/${scene}.png`)),
    ...SCENES.map((scene) => `w_600,h_600,c_fill/v1/scenes/${scene}-pres.png`),
  ];
  const drawn = await Promise.all(addresses.map((address) => renderPicture(address)));
  expect(drawn.filter((picture) => !picture?.body.length)).toEqual([]);
});
