import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import type { GivenAnswer } from '#/core/api/testAnswers';
import { queryClient } from '#/core/cache/queryClient';
import type { Routes } from '#/core/navigation/navigationRef';
import { SocketProvider } from '#/core/socket/SocketProvider';
import { answers, forgetEverything, settle } from '#/features/auth/testGuest';
import { ouvrirEtape } from '#/features/auth/testMemberScreen';
import type { Event } from '#/features/events/event';
import { i18n } from '#/i18n/i18n';
import { EventDetailScreen } from './EventDetailScreen';

type Props = NativeStackScreenProps<Routes, 'EventDetail'>;

const Page = ({ navigation, route }: Props) => (
  <SocketProvider>
    <EventDetailScreen navigation={navigation} route={{ ...route, params: { eventId: 'e1' } }} />
  </SocketProvider>
);

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
});

/** An event that a list knows, and that can't be read. */
async function open(fields: Partial<Event>) {
  answers.set('GET /events/e1', { status: 503 });
  queryClient.setQueryData(['events', 'OPEN'], { data: [{ id: 'e1', title: 'Finale', status: 'OPEN', ...fields }] });
  await ouvrirEtape('MainFlow', Page as never);
  await settle(10_000);
}

test('nobody bets on outcomes that did not come with the event', async () => {
  await open({ outcomeCount: 3 });
  expect(screen.getByText(i18n.t('refonte.detail.issuesIndisponibles', { count: 3 }))).toBeOnTheScreen();
  expect(screen.queryByTestId('event-detail-parier')).toBeNull();
});

test('the bookmark answers at once', async () => {
  await open({ issueA: 'Oui', issueB: 'Non' });
  expect(screen.getByTestId('event-detail-parier')).toBeOnTheScreen();
  const { promise, resolve } = Promise.withResolvers<GivenAnswer>();
  answers.set('POST /feed/bookmark', promise);
  await fireEvent.press(screen.getByLabelText(i18n.t('refonte.detail.enregistrer')));
  await settle();
  expect(screen.getByLabelText(i18n.t('refonte.detail.retirer'))).toBeOnTheScreen();
  resolve({ body: { bookmarked: true } });
  await settle(10_000);
  expect(screen.getByLabelText(i18n.t('refonte.detail.retirer'))).toBeOnTheScreen();
});
