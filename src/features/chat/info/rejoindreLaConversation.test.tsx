import { type NavigationAction, StackRouter } from '@react-navigation/native';
import { leaveConversation, rejoindreLaConversation } from './rejoindreLaConversation';

function stackOf(...screens: string[]) {
  const routeNames = ['Home', 'DirectChat', 'Settings'];
  const options = { routeNames, routeParamList: {}, routeGetIdList: {} };
  const router = StackRouter({});
  const routes = screens.map((name) =>
    routeNames.includes(name) ? { name } : { name: 'DirectChat', params: { friendId: name } },
  );
  let state = router.getRehydratedState({ routes }, options);
  return {
    getState: () => state,
    dispatch: (action: NavigationAction) => {
      state = router.getStateForAction(state, action as never, options) as typeof state;
    },
  };
}

const ana = { friendId: 'ana', friendUsername: 'ana', scrollToMessageId: 'm1' };

test.each([
  [['Home', 'ana', 'bob', 'Settings'], 2],
  [['Home', 'bob', 'Settings'], 4],
])("from %j the friend's chat is screen %d", (screens, depth) => {
  const stack = stackOf(...screens);
  rejoindreLaConversation(stack, ana);
  expect(stack.getState().routes).toHaveLength(depth);
  expect(stack.getState().routes.at(-1)).toMatchObject({ name: 'DirectChat', params: ana });
});

test.each([[['Home', 'ana', 'Settings']], [['Home', 'Settings']]])('leaving %j ends at home', (screens) => {
  const stack = stackOf(...screens);
  leaveConversation(stack, 'ana');
  expect(stack.getState().routes).toMatchObject([{ name: 'Home' }]);
});
