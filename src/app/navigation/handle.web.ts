import { navigationRef } from '#/core/navigation/navigationRef';

/** Lets tests and tools open a screen that has no address: `zebrolanNavigation.navigate(route, params)`. */
export function exposeNavigation() {
  Object.assign(globalThis, { zebrolanNavigation: navigationRef });
}
