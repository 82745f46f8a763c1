import { haptics } from '#/platform/haptics';
import { felt } from '#/platform/haptics/fake';
import { vibrer } from './vibrer';

test('each moment has its own answer', () => {
  for (const moment of ['cranReglette', 'klashPose', 'cranDefier', 'refus', 'victoire'] as const) vibrer(moment);
  expect(felt).toEqual(['clockTick', 'impact:medium', 'impact:light', 'notification:error', 'notification:success']);
});

test('a phone without a vibrator changes nothing', async () => {
  const tick = jest.spyOn(haptics, 'clockTick').mockRejectedValue(new Error('no vibrator'));
  vibrer('cranReglette');
  await expect(tick.mock.results[0]?.value).rejects.toThrow('no vibrator');
});
