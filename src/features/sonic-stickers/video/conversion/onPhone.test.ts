import { codeDuModule, convertirSurTelephone } from './onPhone';
import { fakeSonic } from './testing/fakeSonic';

const REQUEST = { videoUri: 'file:///v.mp4', debutMs: 999.6, finMs: 3000.2 };
const HEAVY = 296_961;

test.each([
  [[153_600, 296_960], '256/65'],
  [[153_600, HEAVY], '224/65'],
  [[153_601], '224/65'],
  [[HEAVY, HEAVY, HEAVY, 296_960], '192/40'],
  [[HEAVY, HEAVY, HEAVY, HEAVY, HEAVY], 'visuel_trop_lourd'],
])('visuals of %j bytes end in %s, and the frames are released', async (visuals, outcome) => {
  const module = fakeSonic({ visuals });
  expect(await convertirSurTelephone(module, REQUEST).then(({ visuel }) => visuel.uri, codeDuModule)).toBe(outcome);
  expect(module.encoderVisuel).toHaveBeenCalledTimes(visuals.length);
  expect(module.libererTrames.mock.calls).toEqual([['frames']]);
});

test.each([
  [[204_800], 'son-64000', 1],
  [[204_801, 204_800], 'son-32000', 1],
  [[204_801, 204_801], 'son_trop_lourd', 0],
])('sounds of %j bytes end in %s', async (sounds, outcome, decodings) => {
  const module = fakeSonic({ sounds });
  expect(await convertirSurTelephone(module, REQUEST).then(({ son }) => son.uri, codeDuModule)).toBe(outcome);
  expect(module.preparerTrames).toHaveBeenCalledTimes(decodings);
});

test('the module is given whole milliseconds, and the crop', async () => {
  const module = fakeSonic();
  const carre = { x: 0.1, y: 0, cote: 0.5 };
  await convertirSurTelephone(module, { ...REQUEST, recadrage: carre, fondus: { entree: 0.389, sortie: 0 } });
  const range = { source: 'file:///v.mp4', debutMs: 1000, finMs: 3000 };
  const sound = { ...range, fonduEntreeMs: 389, fonduSortieMs: 0, volume: 100, debit: 64_000 };
  expect(module.extraireSon).toHaveBeenCalledWith(sound);
  expect(module.preparerTrames).toHaveBeenCalledWith({ ...range, carre, cote: 256, ips: 15 });
});
