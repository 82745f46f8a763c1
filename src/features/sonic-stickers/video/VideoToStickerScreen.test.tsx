import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { files } from '#/platform/recorder/fake';
import { A_VIDEO } from '#/platform/videoPicker/fake';
import { VideoToStickerScreen } from './VideoToStickerScreen';

const Stack = createNativeStackNavigator();
const Chat = () => null;
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const readerDoes = (testID: string, actionName: string) =>
  fireEvent(screen.getByTestId(testID), 'accessibilityAction', { nativeEvent: { actionName } });

/** On the trim step, with a video of ten seconds. */
async function openWizard() {
  jest.useFakeTimers();
  files.set(A_VIDEO.uri, A_VIDEO.bytes ?? 0);
  const server = { uploads: [] as FormData[], status: { body: { status: 'PROCESSING' } } as GivenAnswer };
  answerRequests(({ method, data }) => {
    if (method === 'get') return server.status;
    return { body: { conversionId: `c${server.uploads.push(data)}` } };
  });
  const navigation = createNavigationContainerRef();
  await render(
    <GestureHandlerRootView>
      <ThemeProvider>
        <NavigationContainer initialState={{ routes: [{ name: 'Chat' }, { name: 'Wizard' }] }} ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen component={Chat} name="Chat" />
            <Stack.Screen component={VideoToStickerScreen} name="Wizard" />
          </Stack.Navigator>
        </NavigationContainer>
      </ThemeProvider>
    </GestureHandlerRootView>,
    { wrapper: memberOf(newClient()) },
  );
  await press('video-source');
  return { server, navigation, systemBack: () => act(async () => navigation.goBack()) };
}

async function convert() {
  await press('video-continuer');
  await fireEvent.changeText(screen.getByTestId('creation-nom'), 'But');
  await press('video-continuer');
  await wait(0);
}

test('a held step button repeats, adds nothing when it is let go, and stops at its bound', async () => {
  await openWizard();
  const hold = async (testID: string, ms: number) => {
    const button = screen.getByTestId(testID);
    await fireEvent(button, 'pressIn');
    for (let held = 0; held < ms; held += 50) await wait(50);
    await fireEvent(button, 'pressOut');
    await fireEvent.press(button);
    await wait(500);
  };
  await hold('editeur-debut-apres', 100);
  expect(screen.getByTestId('editeur-debut')).toHaveTextContent(/^0[,.]1/);
  await hold('editeur-debut-apres', 1000);
  expect(screen.getByTestId('editeur-debut')).toHaveTextContent(/^0[,.]8/);
  await hold('editeur-fin-apres', 2000);
  await hold('editeur-debut-apres', 100);
  expect(screen.getByTestId('editeur-fin')).toHaveTextContent(/^6[,.]8/);
});

test('what a screen reader trims and frames is what is sent', async () => {
  const { server } = await openWizard();
  await readerDoes('decoupeur-poignee-debut', 'increment');
  await readerDoes('decoupeur-poignee-fin', 'decrement');
  await readerDoes('editeur-scene', 'reduire');
  await convert();
  const sent = ['startTime', 'endTime', 'cropSize'].map((field) => server.uploads[0]?.get(field));
  expect(sent).toEqual(['0.1', '5.9', '0.8696']);
});

test('nothing leads out of a conversion; one that is late is watched again, one that failed is sent again', async () => {
  const { server, navigation, systemBack } = await openWizard();
  await convert();
  await systemBack();
  expect(screen.getByTestId('conversion-en-cours')).toBeVisible();
  expect(screen.queryByTestId('creation-annuler')).toBeNull();

  await wait(124_000);
  server.status = { body: { status: 'FAILED' } };
  await press('conversion-reessayer');
  await wait(3100);
  expect(server.uploads).toHaveLength(1);

  server.status = { body: { status: 'COMPLETED', stickerId: 's1' } };
  await press('conversion-reessayer');
  await wait(3100);
  expect(server.uploads).toHaveLength(2);
  expect(screen.getByTestId('conversion-apercu')).toHaveTextContent(/But/);
  expect(files.has(A_VIDEO.uri)).toBe(true);
  await press('conversion-termine');
  expect([navigation.getCurrentRoute()?.name, files.has(A_VIDEO.uri)]).toEqual(['Chat', false]);
});

test("the system's back leads to the step before", async () => {
  const { systemBack } = await openWizard();
  await systemBack();
  expect(screen.getByTestId('video-choisie')).toBeVisible();
});
