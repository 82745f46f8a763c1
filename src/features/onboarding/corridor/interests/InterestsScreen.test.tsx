import { screen } from '@testing-library/react-native';
import { getLocalInterests } from '#/features/auth/corridorMarkers';
import { answers, forgetEverything, press, sent, settle } from '#/features/auth/testGuest';
import { marcherJusqua } from '#/features/onboarding/corridor/testCorridor';
import { InterestsScreen } from './InterestsScreen';

const events = (...titles: string[]) => ({
  body: { data: titles.map((title) => ({ id: title, title, outcomes: [] })) },
});
const choisir = async (...keys: string[]) => {
  for (const key of keys) await press(`interest-pill-${key}`);
};

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  answers.set('GET /events/public', events('La France gagne ?', 'Plus de 40 °C ?', 'Un troisième ?'));
});
afterEach(() => jest.useRealTimers());

test('three subjects lead on, in the order in which they were chosen', async () => {
  const navigation = await marcherJusqua('Interests', InterestsScreen);
  await choisir('SPORT', 'TECH');
  expect(screen.getByTestId('interests-counter')).toHaveTextContent('Encore 1 sujet');
  expect(screen.getByTestId('interests-continue')).toBeDisabled();
  await choisir('SPORT', 'CRYPTO', 'SPORT');
  expect(screen.queryByTestId('interests-counter')).toBeNull();
  expect(screen.getByTestId('interests-continue')).toHaveAccessibleName('Voir mes événements');
  await press('interests-continue');
  expect(await getLocalInterests()).toEqual(['TECH', 'CRYPTO', 'SPORT']);
  expect(navigation.getCurrentRoute()?.name).toBe('ZarnelReveal');
});

test('two events follow the choice once it rests, and leave with it', async () => {
  await marcherJusqua('Interests', InterestsScreen);
  await choisir('SPORT', 'TECH');
  expect(sent).toEqual([]);
  await settle(400);
  await settle();
  expect(sent).toHaveLength(1);
  expect(screen.getByTestId('interests-apercu').children).toHaveLength(2);
  await choisir('SPORT', 'TECH');
  expect(screen.queryByTestId('interests-apercu')).toBeNull();
});
