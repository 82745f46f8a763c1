import { BLANK_DRAFT, isUuid, missingFromDraft } from './draft';
import { barHeights } from './voice/waveform';

test.each([
  [{ issue: null, text: 'Oui' }, 'feed.selectIssueHint'],
  [{ text: '  ' }, 'feed.contentRequiredHint'],
  [{ text: `${'a'.repeat(280)} ` }, 'feed.contentTooLongHint'],
  [{ text: 'a'.repeat(280) }, null],
  [{ photo: { uri: 'a.jpg', width: 1, height: 1 } }, null],
  [{ audio: { uri: 'a.m4a', duration: 1, waveform: [] } }, null],
])('draft %# is stopped by the first thing that it lacks', (written, hint) => {
  expect(missingFromDraft({ ...BLANK_DRAFT, issue: 'A', ...written })).toBe(hint);
});

test('only a post that the server knows is quoted', () => {
  const id = '0A1B2C3D-0000-4000-8000-ABCDEF012345';
  expect([id, `hot-${id}`, 'temp-1'].map(isUuid)).toEqual([true, false, false]);
});

test('a waveform is stretched over the bars that fit', () => {
  expect(barHeights([], 400)).toHaveLength(100);
  expect(barHeights([0.5], 20)).toEqual(Array(8).fill(12));
  const ramp = barHeights([0, 1], 34);
  expect([ramp[0], ramp[4], ramp[8]]).toEqual([4, 12, 24]);
});
