import { screen } from '@testing-library/react-native';
import { queryClient } from '#/core/cache/queryClient';
import { queryKeys } from '#/core/cache/queryKeys';
import { newNotification } from '#/core/live/newNotification';
import { SocketProvider } from '#/core/socket/SocketProvider';
import { answers, press, settle } from '#/features/auth/testGuest';
import { ouvrirEtape } from '#/features/auth/testMemberScreen';
import { MissionsPage } from './MissionsPage';

const list = (completed: boolean) => [
  {
    ...{ id: 'm', title: 'Miser trois fois', reward: 10, targetCount: 3, sortOrder: 0 },
    progress: { currentCount: 2, completed, claimed: false },
  },
];
const missions = (daily: boolean, weekly: boolean) => ({ daily: list(daily), weekly: list(weekly) });
const Page = () => (
  <SocketProvider>
    <MissionsPage />
  </SocketProvider>
);
const period = () => screen.getByRole('tab', { selected: true }).props.testID;

test('the period that has just been finished opens, though the kept list knew nothing of it', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  queryClient.setQueryData(queryKeys.missions.serie, { currentStreak: 1 });
  queryClient.setQueryData(queryKeys.missions.list, missions(false, false));
  answers.set('GET /missions', { body: missions(false, true) });
  await ouvrirEtape('MainFlow', Page);
  await settle(10);
  expect(period()).toBe('missions-periodes-WEEKLY');

  // From then on it moves for the member alone.
  answers.set('GET /missions', { body: missions(true, true) });
  newNotification(queryClient, { type: 'MISSION_COMPLETED' });
  await settle(400);
  expect(screen.getByTestId('missions-periodes-DAILY')).toHaveTextContent(/1/);
  expect(period()).toBe('missions-periodes-WEEKLY');
  await press('missions-periodes-SEASON');
  expect(period()).toBe('missions-periodes-SEASON');
});
