import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import type { Routes } from '#/core/navigation/navigationRef';
import { SocketProvider } from '#/core/socket/SocketProvider';
import { toast } from '#/core/toast';
import { answers, settle } from '#/features/auth/testGuest';
import { membre, renderForMember } from '#/features/auth/testMemberScreen';
import { unKlash } from '#/features/wall/sampleKlash';
import { WallBetDetailScreen } from './WallBetDetailScreen';

const Stack = createNativeStackNavigator<Routes>();

test('each pull that fails is answered, though the page reads itself, too', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  answers.set('GET /auth/me', { body: { ...membre, featureFlags: { wall_read: true } } });
  answers.set('GET /wall/k1', { body: unKlash({ id: 'k1' }) });
  await renderForMember(
    <SocketProvider>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen component={WallBetDetailScreen} initialParams={{ wallBetId: 'k1' }} name="WallBetDetail" />
        </Stack.Navigator>
      </NavigationContainer>
    </SocketProvider>,
  );
  await settle(1000);
  answers.set('GET /wall/k1', { status: 500 });
  const told: string[] = [];
  toast.subscribe(({ message }) => told.push(message));
  for (let pull = 0; pull < 2; pull += 1) {
    told.length = 0;
    const [control] = screen.root?.queryAll(({ type }) => type === 'RCTRefreshControl') ?? [];
    await fireEvent(control as never, 'refresh');
    await settle(10_000);
    expect(told).not.toHaveLength(0);
  }
});
