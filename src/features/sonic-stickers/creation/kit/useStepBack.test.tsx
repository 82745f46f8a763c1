import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import '#/i18n/i18n';
import { type AlertRequest, declarerHoteDAlertes } from '#/ui/dialogs/showAlert';
import { useStepBack } from './useStepBack';

const Stack = createNativeStackNavigator();
const Other = () => null;

const onPrevious = jest.fn();

function Creation({ route }: { route: { params: { loss: string | undefined; locked: boolean } } }) {
  useStepBack({ onPrevious, ...route.params });
  return null;
}

test.each([
  ['lets go at once without a take', { loss: undefined, locked: false }, false],
  ['asks before a take is lost', { loss: 'Ton son sera perdu.', locked: false }, true],
  ['asks though it was still sending when it was covered', { loss: 'Ton son sera perdu.', locked: true }, true],
])('under other pages, the second step %s', async (_what, given, asks) => {
  let asked: AlertRequest | undefined;
  declarerHoteDAlertes((alert) => (asked = alert));
  const ref = createNavigationContainerRef();
  await render(
    <NavigationContainer ref={ref}>
      <Stack.Navigator>
        <Stack.Screen component={Other} name="Tabs" />
        <Stack.Screen component={Creation as never} initialParams={given} name="Creation" />
        <Stack.Screen component={Other} name="Profile" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  for (const name of ['Creation', 'Profile']) await act(async () => ref.dispatch(StackActions.push(name)));
  await act(async () => ref.dispatch(StackActions.pop(2)));
  expect(asked !== undefined).toBe(asks);
  await act(async () => asked?.buttons?.at(-1)?.onPress?.());
  expect(ref.getRootState()?.routes.map(({ name }) => name)).toEqual(['Tabs']);
  expect(onPrevious).not.toHaveBeenCalled();
});
