/*
 * Tests PastilleEcheance on a fake clock: the countdown, a change of deadline, missing or
 * unreadable times, and the choice of ink. Deadlines are counted from one fixed instant, which is
 * also the time set before each test, so the real date has no effect.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { StyleSheet } from 'react-native';
import { HEURE, JOUR, MINUTE } from '#/core/format/dates';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { CLAIR } from '#/design/tokens/colorSets';
import { PastilleEcheance } from './PastilleEcheance';

type Props = Parameters<typeof PastilleEcheance>[0];

const MAINTENANT = Date.parse('2048-06-01T12:00:00Z');
/**
 * A negative ms gives a deadline already past, as -HEURE does below.
 */
const dans = (ms: number) => new Date(MAINTENANT + ms).toISOString();
const pastille = (props: Props) => (
  <ThemeProvider>
    <PastilleEcheance {...props} />
  </ThemeProvider>
);
// Second by second: a drawing arms the next timer.
async function passer(ms: number) {
  // Each second has its own act, so React can draw before the next one passes; 60 000 ms make 60
  // turns.
  for (let s = 0; s < ms / 1000; s += 1) await act(() => jest.advanceTimersByTimeAsync(1000));
}
/**
 * Undefined when nothing is drawn. The pattern matches any text, so the pill must hold the only
 * one on screen.
 */
const texte = () => screen.queryByText(/./)?.props.children;

beforeEach(() => jest.useFakeTimers({ now: MAINTENANT }));

test('it counts down to its end, then rests', async () => {
  const dessins = jest.fn();
  await render(
    <Profiler id="pastille" onRender={dessins}>
      {pastille({ finIso: dans(2 * MINUTE) })}
    </Profiler>,
  );
  expect(texte()).toBe('2\u00A0min');
  await passer(MINUTE);
  expect(texte()).toBe('1\u00A0min');
  await passer(MINUTE);
  expect(texte()).toBe('Terminé');
  // Clears the drawings of the countdown, so only those made after the end are counted.
  dessins.mockClear();
  await passer(MINUTE);
  expect(dessins).not.toHaveBeenCalled();
});

test('another deadline is read against a fresh clock at once', async () => {
  await render(pastille({ finIso: dans(5 * JOUR) }));
  // Less than the minute after which the pill looks at the clock by itself.
  jest.setSystemTime(MAINTENANT + 30_000);
  // 10 minutes less the 30 seconds gone leave 9 and a half, which is written as 10.
  await screen.rerender(pastille({ finIso: dans(10 * MINUTE) }));
  expect(texte()).toBe('10\u00A0min');
  // Moves the clock without running timers. At minute 5 a deadline at minute 11 leaves 6, whereas
  // the time of the previous drawing would leave 10 and a half.
  jest.setSystemTime(MAINTENANT + 5 * MINUTE);
  await screen.rerender(pastille({ finIso: dans(11 * MINUTE) }));
  expect(texte()).toBe('6\u00A0min');
});

test.each([undefined, null, 'demain'])('without a time (%p) there is no pill and no clock', async (finIso) => {
  await render(pastille({ finIso }));
  expect(texte()).toBeUndefined();
});

/**
 * Near enough to be urgent, unlike the two days below. The last two rows are just as near but keep
 * the plain ink, one because of its prefix, the other because the default look has no urgent ink.
 */
const presque = 3 * HEURE;
test.each<[Partial<Props>, number, string]>([
  [{ variante: 'image' }, presque, CLAIR.urgenceSurImage],
  [{ variante: 'tuile' }, presque, CLAIR.urgence],
  [{ variante: 'tuile' }, 2 * JOUR, CLAIR.texte],
  [{ variante: 'tuile' }, -HEURE, CLAIR.texte],
  [{ variante: 'tuile', prefixe: 'expire' }, presque, CLAIR.texte],
  [{}, presque, CLAIR.texte],
])('%j with %i ms left is written in %s', async (props, reste, encre) => {
  await render(pastille({ finIso: dans(reste), ...props }));
  expect(StyleSheet.flatten(screen.getByText(/./).props.style).color).toBe(encre);
});
