import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useColors } from '#/design/theme/useTheme';
import type { MainFlowRoutes } from '../navigation/routes';
import { SwipeableTabNavigator } from './MainTabs';

const Stack = createNativeStackNavigator<MainFlowRoutes>();

export function MainFlowNavigator() {
  const { brand } = useColors();
  return (
    <Stack.Navigator
      initialRouteName="MainTabs"
      screenOptions={{ headerShown: false, freezeOnBlur: true, contentStyle: { backgroundColor: brand.dark } }}
    >
      <Stack.Screen name="MainTabs" component={SwipeableTabNavigator} options={{ gestureEnabled: false }} />
    </Stack.Navigator>
  );
}
