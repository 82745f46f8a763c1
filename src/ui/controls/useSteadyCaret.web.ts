import { useLayoutEffect, useReducer } from 'react';

/**
 * For fields that have the focus at once. The browser's stand-in for a text field puts its caret back once, in an effect
 * after the first drawing: when a quick first letter came before, the next ones stood in front of it. Another drawing
 * right away has that effect run before anybody can type.
 */
export function useSteadyCaret() {
  const [, drawAgain] = useReducer(() => true, false);
  useLayoutEffect(drawAgain, []);
}
