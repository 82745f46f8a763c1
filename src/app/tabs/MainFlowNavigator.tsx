import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { MainFlowRoutes } from '#/app/navigation/routes';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { SwipeableTabNavigator } from './MainTabs';

const Stack = createNativeStackNavigator<MainFlowRoutes>();

export function MainFlowNavigator() {
  const { page } = useRefonteV2();
  return (
    <Stack.Navigator
      initialRouteName="MainTabs"
      screenOptions={{ headerShown: false, freezeOnBlur: true, contentStyle: { backgroundColor: page } }}
    >
      <Stack.Screen name="MainTabs" component={SwipeableTabNavigator} options={{ gestureEnabled: false }} />
    </Stack.Navigator>
  );
}
