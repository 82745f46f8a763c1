import type { NavigationAction } from '@react-navigation/native';
import { memberScreens } from '#/app/navigation/screens';
import { navigateFromNotification } from '#/features/notifications/navigateFromNotification';
import { ROWS } from '#/features/notifications/notificationRoutes';

const ROUTES = Object.keys(memberScreens);
const TYPES = [...ROWS.flatMap(({ types }) => types), 'EVENT_CHAT_MESSAGE', 'OF_A_LATER_SERVER'];
const IDS = [
  'eventId',
  'betId',
  'wallBetId',
  'postId',
  'groupId',
  'challengeId',
  'invitationId',
  'achievementId',
  'actorId',
  'fromUserId',
];

test('every type of notification leads to a registered screen, with any id and without', () => {
  const lost = TYPES.flatMap((type) =>
    [{}, ...IDS.map((name) => ({ [name]: 'x' }))].flatMap((data) => {
      const actions: NavigationAction[] = [];
      navigateFromNotification({ dispatch: (action) => actions.push(action), getState: () => undefined }, type, data);
      const route = (actions[0]?.payload as { name?: string } | undefined)?.name ?? '';
      return ROUTES.includes(route) ? [] : { type, data, route };
    }),
  );
  expect(lost).toEqual([]);
});
