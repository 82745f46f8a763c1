import { type NavigationAction, type Router, StackActions, type StackNavigationState } from '@react-navigation/native';
import type { Routes } from '#/core/navigation/navigationRef';

type State = StackNavigationState<Routes>;
type Nested = { routes: readonly { key: string; state?: Nested }[] };

const holds = ({ key, state }: Nested['routes'][number], source: string): boolean =>
  key === source || (state?.routes.some((route) => holds(route, source)) ?? false);

/**
 * A screen that goes back leaves itself and no other, and one that asks for another in its place gives up no other place:
 * an answer may come when the member has opened something else, or has gone back already. The phone's own back names no
 * screen, and takes the top one.
 */
export const leaveOwnScreen = <Action extends NavigationAction>(original: Router<State, Action>) => ({
  getStateForAction: (state: State, action: Action, options: Parameters<typeof original.getStateForAction>[2]) => {
    const { type, source } = action;
    const isBack = type === 'GO_BACK';
    if (!(isBack || type === 'REPLACE') || !source) return original.getStateForAction(state, action, options);
    const place = state.routes.findIndex((route) => holds(route as Nested['routes'][number], source));
    if (place < 0 || (isBack && place === 0 && state.index > 0)) return state;
    const own = { ...(isBack ? StackActions.pop() : action), source: state.routes[place]?.key, target: state.key };
    return original.getStateForAction(state, own as unknown as Action, options);
  },
});
