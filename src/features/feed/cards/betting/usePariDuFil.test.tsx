import { act, screen } from '@testing-library/react-native';
import { Pressable } from 'react-native';
import { queryClient } from '#/core/cache/queryClient';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { SocketProvider } from '#/core/socket/SocketProvider';
import { toast } from '#/core/toast';
import { answers, forgetEverything, press, settle } from '#/features/auth/testGuest';
import { renderForMember } from '#/features/auth/testMemberScreen';
import { finale } from '#/features/feed/cards/testPosts';
import { usePariDuFil } from './usePariDuFil';

const navigation = { dispatch: () => {} };
const toasts: string[] = [];
toast.subscribe(({ type, isOutcome }) => isOutcome && toasts.push(type));

function List() {
  const { onParier, hote } = usePariDuFil(navigation);
  return (
    <SocketProvider>
      {['e1', 'e2'].map((eventId) => (
        <Pressable key={eventId} onPress={() => onParier(eventId, 'B')} testID={eventId} />
      ))}
      {hote}
    </SocketProvider>
  );
}

const isOpen = () => screen.queryByText('Finale') !== null;

beforeEach(async () => {
  jest.useFakeTimers();
  forgetEverything();
  toasts.length = 0;
  answers.set('GET /events/e1', { body: finale });
  answers.set('GET /events/e2', { status: 404 });
  await renderForMember(<List />);
});
afterEach(() => jest.useRealTimers());

test("an event that can't be loaded says so, also after another one was, and opens nothing later", async () => {
  await press('e1');
  expect(isOpen()).toBe(true);
  await press('e2');
  expect([isOpen(), toasts]).toEqual([false, ['error']]);

  await act(async () => void queryClient.setQueryData(queryKeys.events.detail('e2'), { ...finale, id: 'e2' }));
  await settle();
  expect(isOpen()).toBe(false);
  await press('e2');
  expect([isOpen(), toasts]).toEqual([true, ['error']]);
});

test("a sheet opened on a list's copy stays when the event's own request fails", async () => {
  queryClient.setQueryData(sharedKeys.openEvents, [{ ...finale, id: 'e2' }]);
  await press('e2');
  await settle(5000);
  expect([isOpen(), toasts]).toEqual([true, []]);
});
