// An app that starts the same libraries and does nothing with them: what the real one is measured against.
import 'intl-pluralrules';
import NetInfo from '@react-native-community/netinfo';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { FlashList } from '@shopify/flash-list';
import { QueryClient, useQuery } from '@tanstack/react-query';
import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import axios from 'axios';
import { registerRootComponent } from 'expo';
import { LinearGradient } from 'expo-linear-gradient';
import i18n from 'i18next';
import { useEffect } from 'react';
import { initReactI18next, useTranslation } from 'react-i18next';
import { Pressable, Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { io } from 'socket.io-client';

i18n.use(initReactI18next).init({ lng: 'fr', resources: {}, initAsync: false });

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const client = new QueryClient();
const persister = { persistClient() {}, restoreClient: () => undefined, removeClient() {} };
const rows = Array.from({ length: 1000 }, (_, index) => `Row ${index}`);

function Home() {
  const { t } = useTranslation();
  const { navigate } = useNavigation<{ navigate: (route: string) => void }>();
  const scale = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  useQuery({ queryKey: ['page'], queryFn: () => axios.get('/') });
  useEffect(() => {
    io({ autoConnect: false });
    return NetInfo.addEventListener(() => {});
  }, []);
  return (
    <>
      <Pressable onPress={() => navigate('Second')} testID="tap">
        <Animated.View style={style}>
          <Text>{t('common.continue')}</Text>
        </Animated.View>
      </Pressable>
      <LinearGradient colors={['white', 'black']}>
        <Svg height={8} width={8}>
          <Path d="M0 0h8v8z" />
        </Svg>
      </LinearGradient>
      <FlashList data={rows} renderItem={({ item }) => <Text style={{ height: 72 }}>{item}</Text>} testID="list" />
    </>
  );
}

const First = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="Home" component={Home} />
  </Tabs.Navigator>
);

const Second = () => <Text testID="second">{rows[0]}</Text>;

const App = () => (
  <GestureHandlerRootView>
    <PersistQueryClientProvider client={client} persistOptions={{ persister }}>
      <SafeAreaProvider>
        <KeyboardProvider>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="First" component={First} />
              <Stack.Screen name="Second" component={Second} />
            </Stack.Navigator>
          </NavigationContainer>
        </KeyboardProvider>
      </SafeAreaProvider>
    </PersistQueryClientProvider>
  </GestureHandlerRootView>
);

registerRootComponent(App);
