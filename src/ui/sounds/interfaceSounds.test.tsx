/*
 * Checks when the interface sounds load their players and in which order these play.
 */
import { sound } from '#/platform/sound';
import { jouerClicReglette, playLikeSound } from './interfaceSounds';

test('clicks take turns on three players, made when the first one is heard', () => {
  const joues: number[] = [];
  let faits = 0;
  const load = jest.spyOn(sound, 'load').mockImplementation(() => {
    // Players are numbered as they are loaded: 0 to 2 for the clicks, then 3 for the like, which
    // is reused.
    const player = faits++;
    return { play: () => void joues.push(player), release() {} };
  });
  jouerClicReglette(false);
  expect(load).not.toHaveBeenCalled();
  for (let clic = 0; clic < 4; clic++) jouerClicReglette(true);
  expect(joues).toEqual([0, 1, 2, 0]);
  playLikeSound();
  playLikeSound();
  expect(joues.slice(4)).toEqual([3, 3]);
});
