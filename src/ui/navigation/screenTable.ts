import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { Routes } from '#/core/navigation/navigationRef';
import { once } from '#/core/once';
import type { ScreenShape } from '#/ui/lazy/LazyScreenFallback';
import { type AnyComponent, lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';

export interface Ecran {
  /**
   * Answers the screen when it is first opened: until then none of its code runs, as long as it is imported by name. A
   * default import runs with the table. Always the same screen.
   */
  getComponent: () => AnyComponent;
  options?: NativeStackNavigationOptions;
  /** Fetches the screen's code ahead; a door to it does that by itself. */
  preload?: () => void;
  /** The screens that follow it without a door, as the steps of a form do: their code is fetched while it is shown. */
  leadsTo?: readonly (keyof Routes)[];
}

/** The screens of one feature, by route. */
export type Ecrans = { [Route in keyof Routes]?: Ecran };

/** A screen whose code stays out of the start: `lazyScreen(() => import('./ShopScreen'), 'ShopScreen')`. */
export function lazyScreen<Name extends string>(
  load: () => Promise<Record<NoInfer<Name>, AnyComponent>>,
  name: Name,
  { shape, isFirst, ...ecran }: Pick<Ecran, 'options' | 'leadsTo'> & { shape?: ScreenShape; isFirst?: boolean } = {},
): Ecran {
  const getComponent = once(() => withSuspense(lazyWithPreload(load, name, { isFirst }), shape));
  return { ...ecran, getComponent, preload: () => getComponent().preload() };
}
