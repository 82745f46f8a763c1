import { createStore, useStore } from '#/core/createStore';

const inFlight = createStore<readonly string[]>([]);

/** The challenges whose acceptance is on its way, also once its sheet has been closed. */
export const useBeingAccepted = () => useStore(inFlight);

export function whileAccepting<Answer>(challengeId: string, request: Promise<Answer>) {
  inFlight.set([...inFlight.read(), challengeId]);
  return request.finally(() => inFlight.set(inFlight.read().filter((id) => id !== challengeId)));
}
