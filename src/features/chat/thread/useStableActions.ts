import { useLayoutEffect, useMemo, useState } from 'react';

type Action = (...args: never[]) => unknown;

function createRelay() {
  let latest: Record<string, Action | undefined> = {};
  const forwarder =
    (name: string): Action =>
    (...args) =>
      latest[name]?.(...args);
  return {
    follow: (actions: object) => {
      latest = actions as typeof latest;
    },
    forward: (names: string) => Object.fromEntries(names.split(',').map((name) => [name, forwarder(name)])),
  };
}

/** The same object for as long as the same actions are given; each calls its latest. A new one would redraw every bubble. */
export function useStableActions<Actions extends object>(actions: Actions): Actions {
  const [{ follow, forward }] = useState(createRelay);
  useLayoutEffect(() => follow(actions));
  const names = Object.entries(actions)
    .flatMap(([name, action]) => (action ? name : []))
    .join();
  return useMemo(() => (names ? forward(names) : {}) as Actions, [forward, names]);
}
