import { createNavigationContainerRef, NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { leaveOwnScreen } from './leaveOwnScreen';

const Stack = createNativeStackNavigator();
const backOf: Record<string, () => void> = {};

function Screen({ route }: { route: { name: string } }) {
  const { goBack } = useNavigation();
  useEffect(() => {
    backOf[route.name] = goBack;
  }, [goBack, route.name]);
  return null;
}

test('a late answer leaves its own screen, once, and none that was opened since', async () => {
  const ref = createNavigationContainerRef();
  await render(
    <NavigationContainer ref={ref}>
      <Stack.Navigator UNSTABLE_router={leaveOwnScreen as never}>
        {['Home', 'Post', 'Profile'].map((name) => (
          <Stack.Screen component={Screen as never} key={name} name={name} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const stack = () => ref.getRootState()?.routes.map(({ name }) => name);
  for (const name of ['Post', 'Profile']) await act(async () => ref.navigate(name as never));
  for (const _ of [1, 2]) await act(async () => backOf.Post?.());
  expect(stack()).toEqual(['Home', 'Profile']);
  await act(async () => backOf.Home?.());
  expect(stack()).toEqual(['Home', 'Profile']);
  await act(async () => ref.goBack());
  expect(stack()).toEqual(['Home']);
});
