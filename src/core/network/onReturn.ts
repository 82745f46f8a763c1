import { connectivityManager } from './connectivityManager';
import { isOffline, subscribeNetwork } from './networkSnapshot';

const isAway = () => isOffline() || connectivityManager.isDown;

/** Calls whenever requests may succeed again, be it the phone's network or the server that was away. */
export function onReturn(tell: () => void) {
  let wasAway = isAway();
  const read = () => {
    const isBack = wasAway && !isAway();
    wasAway = isAway();
    if (isBack) tell();
  };
  const stops = [subscribeNetwork(read), connectivityManager.subscribe(read)];
  return () => {
    for (const stop of stops) stop();
  };
}
