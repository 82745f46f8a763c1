import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { MainFlowRoutes } from '#/app/navigation/routes';
import { useColors } from '#/design/theme/useTheme';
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
