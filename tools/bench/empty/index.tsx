// An app of the same libraries that does nothing: what the real one is measured against.
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { FlashList } from '@shopify/flash-list';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Pressable, Text, TextInput } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const Stack = createNativeStackNavigator();
const client = new QueryClient();
const rows = Array.from({ length: 1000 }, (_, index) => `Row ${index}`);

function Field() {
  const [text, setText] = useState('');
  return <TextInput onChangeText={setText} testID="field" value={text} />;
}

function Home() {
  const [taps, setTaps] = useState(0);
  const scale = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const press = () => {
    setTaps(taps + 1);
    scale.set(withSpring(1.1));
  };
  return (
    <>
      <Pressable onPress={press} testID="tap">
        <Animated.View style={style}>
          <Text testID="answer">{taps}</Text>
        </Animated.View>
      </Pressable>
      <Field />
      <FlashList data={rows} renderItem={({ item }) => <Text style={{ height: 72 }}>{item}</Text>} testID="list" />
    </>
  );
}

const App = () => (
  <GestureHandlerRootView>
    <QueryClientProvider client={client}>
      <SafeAreaProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Home" component={Home} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaProvider>
    </QueryClientProvider>
  </GestureHandlerRootView>
);

registerRootComponent(App);
