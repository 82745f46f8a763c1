import * as swipe from './achievement/balayageBandeau';
import { generateParticles, particleStyle } from './effects/confetti';
import { notchLift } from './kit/notchWave';

test.each([
  ['a pull down resists', swipe.decalageAuDoigt(100), 25.63],
  ['a card caught in the band', swipe.doigtDuDecalage(swipe.decalageAuDoigt(100)), 100],
  ['a push up is followed', swipe.decalageAuDoigt(-50), -50],
  ['half way out', swipe.opaciteAuDecalage(-60), 0.5],
  ['beyond', swipe.opaciteAuDecalage(-150), 0],
  ['the speed in the band', swipe.vitesseDuBandeau(24, 1000), 137.5],
  ['a fade that follows', swipe.vitesseDOpacite(-60, 1, -600), -5],
  ['a fade that does not', swipe.vitesseDOpacite(-60, 0.4, -600), 0],
  ['a notch at its top', notchLift(0, 0.16), 1],
  ['a notch falling back', notchLift(18, 0.5), 0.5],
  ['a notch before the wave', notchLift(23, 0.1), 0],
])('%s', (_case, value, expected) => expect(value).toBeCloseTo(expected));

test.each([
  [-41, 0, true],
  [-39, 0, false],
  [0, -100, true],
  [0, -80, false],
])('let go at %d with a speed of %d, the card leaves: %s', (offset, speed, leaves) => {
  expect(swipe.doitRangerBandeau(offset, speed)).toBe(leaves);
});

test('confetti takes its colours in turn, and has faded at the end', () => {
  const particles = generateParticles(3, ['a', 'b']);
  expect(particles.map(({ color }) => color)).toEqual(['a', 'b', 'a']);
  for (const particle of particles) {
    expect(particleStyle(particle, 0.85).opacity).toBeCloseTo(0.5);
    expect(particleStyle(particle, 1).opacity).toBeCloseTo(0);
  }
});
