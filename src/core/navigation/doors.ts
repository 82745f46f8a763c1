import { CommonActions, NavigationContext, StackActions } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { whenIdle } from '#/core/cache/whenIdle';
import { whenStarted } from '#/core/whenStarted';
import { navigationRef, type Routes } from './navigationRef';

type Screens = { [Route in keyof Routes]?: { preload?: () => void; leadsTo?: readonly (keyof Routes)[] } };

export type Opener<Route extends keyof Routes> = (
  ...params: undefined extends Routes[Route] ? [params?: Routes[Route]] : [params: Routes[Route]]
) => void;

let registered: Screens = {};

/** The app hands over its screens once, before it draws any: their code is fetched through this table. */
export function registerDoors(screens: Screens) {
  registered = screens;
}

/** Fetches code ahead, once the app has started and is idle. */
export function usePreload(preload: (() => void) | undefined) {
  useEffect(() => {
    let wanted = preload;
    whenStarted()
      .then(whenIdle)
      .then(() => {
        wanted?.();
      });
    return () => {
      wanted = undefined;
    };
  }, [preload]);
}

export const preloadScreen = (route: keyof Routes) => registered[route]?.preload?.();

/** Fetches what follows a screen without a door. */
export function preloadAfter(route: keyof Routes) {
  const following = registered[route]?.leadsTo;
  if (following) whenIdle().then(() => following.forEach(preloadScreen));
}

const ACTIONS = {
  navigate: (route: string, params?: object) => CommonActions.navigate(route, params),
  /** Goes back to the screen when it is in the stack already: two screens that lead to each other don't pile up. */
  revisit: (route: string, params?: object) => CommonActions.navigate(route, params, { pop: true }),
  push: StackActions.push,
  replace: StackActions.replace,
};

/** How to open a screen, whose code is fetched once the app is idle. A list asks once and hands the opener to its rows. */
export function useDoor<Route extends keyof Routes>(
  route: Route,
  how: keyof typeof ACTIONS = 'navigate',
): Opener<Route> {
  const navigation = useContext(NavigationContext) ?? navigationRef;
  usePreload(registered[route]?.preload);
  return (...[params]) => navigation.dispatch(ACTIONS[how](route, params as object | undefined));
}
