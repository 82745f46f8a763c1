import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { Routes } from '#/core/navigation/navigationRef';

export interface Ecran {
  /**
   * Answers the screen when it is first opened: until then none of its code runs, as long as it is imported by name. A
   * default import runs with the table. Always the same screen.
   */
  // Each screen reads its own parameters; the table only mounts it.
  // biome-ignore lint/suspicious/noExplicitAny: the parameters differ from route to route.
  getComponent: () => ComponentType<any>;
  options?: NativeStackNavigationOptions;
}

/** The screens of one feature, by route. */
export type Ecrans = { [Route in keyof Routes]?: Ecran };
