import { type ComponentType, type LazyExoticComponent, lazy } from 'react';

type ScreenModule<Props> = { default: ComponentType<Props> };

export type Preloadable<Props> = LazyExoticComponent<ComponentType<Props>> & {
  /** Starts loading, once however often it is called. */
  preload: () => Promise<ScreenModule<Props>>;
};

/** A screen whose code is loaded when it is first drawn, or asked for before. */
export function lazyWithPreload<Props>(load: () => Promise<ScreenModule<Props>>): Preloadable<Props> {
  let loading: Promise<ScreenModule<Props>> | undefined;
  const preload = () => {
    loading ??= load();
    return loading;
  };
  return Object.assign(lazy(preload), { preload });
}
