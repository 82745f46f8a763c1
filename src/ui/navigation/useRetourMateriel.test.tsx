import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { DeviceEventEmitter, View } from 'react-native';
import { useRetourMateriel } from './useRetourMateriel';

type Routes = { Menu: { isOpen: boolean } | undefined; Call: undefined };
const Stack = createNativeStackNavigator<Routes>();
const navigation = createNavigationContainerRef<Routes>();
const close = jest.fn();

function Menu({ route }: NativeStackScreenProps<Routes, 'Menu'>) {
  useRetourMateriel(route.params?.isOpen === true, close);
  return <View />;
}

const back = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

test('an open menu takes the back button, but not from a screen that has come on top of it', async () => {
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen component={Menu} name="Menu" />
        <Stack.Screen component={View} name="Call" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => navigation.navigate('Menu', { isOpen: true }));
  await act(() => navigation.navigate('Call'));
  await back();
  expect(close).not.toHaveBeenCalled();
  expect(navigation.getCurrentRoute()?.name).toBe('Menu');
  await back();
  expect(close).toHaveBeenCalledTimes(1);
});
