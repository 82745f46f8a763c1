import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { answerRequests } from '#/core/api/testAnswers';
import { queryClient } from '#/core/cache/queryClient';
import type { Routes } from '#/core/navigation/navigationRef';
import { SocketProvider } from '#/core/socket/SocketProvider';
import { settle } from '#/features/auth/testGuest';
import { membre, renderForMember } from '#/features/auth/testMemberScreen';
import { MatchChatScreen } from './MatchChatScreen';
import { matchChatKeys } from './useMatchChat';

const Stack = createNativeStackNavigator<Routes>();

test('messages that take longer than the next look at them still arrive, though the reactions fail', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  let written = 0;
  let wait = 0;
  answerRequests(async ({ url = '' }) => {
    if (url.endsWith('/auth/me')) return { body: membre };
    if (url.endsWith('/reactions')) return { status: 404 };
    if (!url.endsWith('/messages')) return {};
    const body = { messages: [{ id: `x${written}`, content: 'Salut', createdAt: '' }], hasMore: false };
    await new Promise((resolve) => setTimeout(resolve, wait));
    return { body };
  });
  await renderForMember(
    <GestureHandlerRootView>
      <SocketProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen component={MatchChatScreen} initialParams={{ matchId: 'm1' }} name="MatchChatScreen" />
          </Stack.Navigator>
        </NavigationContainer>
      </SocketProvider>
    </GestureHandlerRootView>,
  );
  await settle(3000);
  written = 1;
  wait = 8000;
  for (let second = 0; second < 25; second += 1) await settle(1000);
  expect(queryClient.getQueryData(matchChatKeys.messages('m1'))).toMatchObject({ messages: [{ id: 'x1' }] });
});
