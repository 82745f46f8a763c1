import { createNavigationContainerRef, NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { leaveOwnScreen } from './leaveOwnScreen';

const Stack = createNativeStackNavigator();
const backOf: Record<string, () => void> = {};
const replaceOf: Record<string, (name: string) => void> = {};

function Screen({ route }: { route: { name: string } }) {
  const { goBack, replace } = useNavigation<NativeStackNavigationProp<Record<string, undefined>>>();
  useEffect(() => {
    backOf[route.name] = goBack;
    replaceOf[route.name] = replace;
  }, [goBack, replace, route.name]);
  return null;
}

async function open() {
  const ref = createNavigationContainerRef();
  await render(
    <NavigationContainer ref={ref}>
      <Stack.Navigator UNSTABLE_router={leaveOwnScreen as never}>
        {['Home', 'Post', 'Profile', 'Codes'].map((name) => (
          <Stack.Screen component={Screen as never} key={name} name={name} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  for (const name of ['Post', 'Profile']) await act(async () => ref.navigate(name as never));
  return { ref, stack: () => ref.getRootState()?.routes.map(({ name }) => name) };
}

test('a late answer leaves its own screen, once, and none that was opened since', async () => {
  const { ref, stack } = await open();
  for (const _ of [1, 2]) await act(async () => backOf.Post?.());
  expect(stack()).toEqual(['Home', 'Profile']);
  await act(async () => backOf.Home?.());
  expect(stack()).toEqual(['Home', 'Profile']);
  await act(async () => ref.goBack());
  expect(stack()).toEqual(['Home']);
});

test('a late answer replaces its own screen, and nothing once that has gone', async () => {
  const { stack } = await open();
  await act(async () => replaceOf.Post?.('Codes'));
  expect(stack()).toEqual(['Home', 'Codes', 'Profile']);
  await act(async () => backOf.Profile?.());
  await act(async () => replaceOf.Profile?.('Post'));
  expect(stack()).toEqual(['Home', 'Codes']);
});
