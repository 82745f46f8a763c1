import type { ComponentProps, ComponentType } from 'react';
import { loadFrench } from '#/i18n/frenchTexts';

export interface Preloadable<Props> {
  /** Starts loading, once however often it is called. After a failure, the next call tries again. */
  preload: () => Promise<unknown>;
  /** The component, once its code is there. */
  loaded: () => ComponentType<Props> | undefined;
}

// biome-ignore lint/suspicious/noExplicitAny: whatever its props are, they are read from it.
export type AnyComponent = ComponentType<any>;

/** The bundler hands over at once a module that it already holds: on a phone, every one. */
type Import<Module> = Promise<Module> & { _result?: Module | Promise<Module> };

/** A component whose code is loaded when it is first drawn, or asked for before. `name` is its export. */
export function lazyWithPreload<Name extends string, Module extends Record<Name, AnyComponent>>(
  load: () => Import<Module>,
  name = 'default' as Name,
  /** `isFirst`: it is seen at the start, and says only what the first texts hold. */
  { isFirst = false } = {},
): Preloadable<ComponentProps<Module[Name]>> {
  let loading: Promise<unknown> | undefined;
  let component: Module[Name] | undefined;

  function start() {
    const coming = load();
    const texts = isFirst ? undefined : loadFrench();
    const held = coming._result;
    if (held && !texts && !('then' in held)) component = (held as Module)[name];
    return Promise.all([coming, texts]).then(
      ([module]) => {
        component = module[name];
        return module;
      },
      (failure) => {
        loading = undefined;
        throw failure;
      },
    );
  }

  return {
    preload: () => {
      loading ??= start();
      return loading;
    },
    loaded: () => component,
  };
}
