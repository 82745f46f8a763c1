import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { enableFreeze } from 'react-native-screens';
import { forgetEverything, settle } from '#/features/auth/testGuest';
import { renderForMember } from '#/features/auth/testMemberScreen';
import { effacerBrouillonStatut, garderBrouillonStatut } from '#/features/status/draft/statusDraft';
import { setAppPhase } from '#/platform/appState/fake';
import { keyValue } from '#/platform/keyValue';
import { type AlertRequest, declarerHoteDAlertes } from '#/ui/dialogs/showAlert';
import { CreateStatusScreen } from './CreateStatusScreen';
import { COMPOSITION_VIDE } from './composition';

const Stack = createNativeStackNavigator();
const Tray = () => null;

const storedWords = async () => (await keyValue.getItem('@zuv/statut/brouillon'))?.match(/"texte":"(.*?)"/)?.[1];

/** A composer over the tray, and what is stored of the draft. */
async function compose() {
  const navigation = createNavigationContainerRef();
  await renderForMember(
    <NavigationContainer initialState={{ routes: [{ name: 'Tray' }, { name: 'CreateStatus' }] }} ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen component={Tray} name="Tray" />
        <Stack.Screen component={CreateStatusScreen as never} name="CreateStatus" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settle(1000);
  const leave = async () => {
    await act(async () => navigation.goBack());
    await settle(1000);
    expect(navigation.getCurrentRoute()?.name).toBe('Tray');
    return storedWords();
  };
  return { leave, navigation };
}

const written = (texte: string) => act(() => garderBrouillonStatut({ ...COMPOSITION_VIDE, texte }));

beforeEach(async () => {
  jest.useFakeTimers();
  enableFreeze(true);
  forgetEverything();
  await effacerBrouillonStatut();
});

test('an empty composer leaves alone the draft of a status that failed meanwhile, and clears its own', async () => {
  const { leave } = await compose();
  // The one before was still on its way.
  await written('Premier');
  await act(async () => setAppPhase('background'));
  expect(await leave()).toBe('Premier');

  const next = await compose();
  await fireEvent.changeText(screen.getByDisplayValue('Premier'), '');
  expect(await next.leave()).toBeUndefined();
});

test.each([
  ['Garder le brouillon', 'Allez les bleus'],
  ['Abandonner', undefined],
])('under other pages it asks by an alert before a jump over it: %s', async (choice, kept) => {
  let asked: AlertRequest | undefined;
  declarerHoteDAlertes((alert) => (asked = alert));
  const { navigation } = await compose();
  await fireEvent.changeText(screen.getAllByDisplayValue('')[0] as never, 'Allez les bleus');
  for (const name of ['Tray', 'Tray']) await act(async () => navigation.dispatch(StackActions.push(name)));
  await settle(1000);
  // Kept without a word, which the frozen composer doesn't learn.
  await act(async () => setAppPhase('background'));
  await act(async () => setAppPhase('active'));
  await settle(1000);
  await act(async () => navigation.dispatch(StackActions.popToTop()));
  expect(navigation.getRootState()?.routes).toHaveLength(4);
  await act(async () => asked?.buttons?.find(({ text }) => text === choice)?.onPress?.());
  await settle(1000);
  expect(navigation.getRootState()?.routes).toHaveLength(1);
  expect(await storedWords()).toBe(kept);
});

test.each([
  ['statut-garder', 'Allez les bleus'],
  ['statut-abandonner', undefined],
])('what was written is held back until the member says what becomes of it: %s', async (choice, kept) => {
  const { navigation } = await compose();
  await fireEvent.changeText(screen.getAllByDisplayValue('')[0] as never, 'Allez les bleus');
  await act(async () => navigation.goBack());
  await settle(1000);
  expect(navigation.getCurrentRoute()?.name).toBe('CreateStatus');
  await fireEvent.press(screen.getByTestId(choice));
  await settle(1000);
  expect([navigation.getCurrentRoute()?.name, await storedWords()]).toEqual(['Tray', kept]);
});
