import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import { fieldsOf } from '#/core/api/servedRows';

export interface Stack {
  getState: () => { routes: readonly { key: string; name: string; params?: object }[] } | undefined;
  dispatch: (action: NavigationAction) => void;
}

interface Stacked {
  key: string;
  screensAbove: number;
}

/** The uppermost screen of a route whose parameter has this value. */
export function findInStack(navigation: Stack, route: string, param: string, value: string): Stacked | undefined {
  const routes = navigation.getState()?.routes ?? [];
  const found = routes.findLast(({ name, params }) => name === route && fieldsOf(params)[param] === value);
  return found && { key: found.key, screensAbove: routes.length - 1 - routes.indexOf(found) };
}

/** Goes back to the screen that was found, with these parameters merged into its own; else opens one. */
export function returnOrPush(navigation: Stack, found: Stacked | undefined, route: string, params: object) {
  if (!found) return navigation.dispatch(StackActions.push(route, params));
  navigation.dispatch({ ...CommonActions.setParams(params), source: found.key });
  if (found.screensAbove > 0) navigation.dispatch(StackActions.pop(found.screensAbove));
}
