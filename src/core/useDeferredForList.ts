import { useDeferredValue, useEffect, useState } from 'react';
import { createStore, useStore } from '#/core/createStore';

/**
 * `useDeferredValue` for what a list's rows depend on. Drawn at low priority, a list that grows shorter would be half
 * changed at each pause: a row that tells its height meanwhile is one too many, and the list throws. What a store tells
 * is drawn in one go.
 */
export function useDeferredForList<T>(value: T): T {
  const deferred = useDeferredValue(value);
  const [drawn] = useState(() => createStore(value));
  useEffect(() => drawn.set(deferred), [drawn, deferred]);
  return useStore(drawn);
}
