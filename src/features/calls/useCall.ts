import { useEffect, useInsertionEffect, useState } from 'react';
import { AT_REST, afterCallEvent, type CallState, ELSEWHERE } from './callState';
import { callService } from './sharedCallService';

/** How long the reason of an ending stays to be read. */
const BACK_TO_REST_MS = 2000;

function atMount(entrant: boolean) {
  const waiting = entrant && callService.appelEntrantEnAttente();
  return waiting ? afterCallEvent(AT_REST, 'incoming', waiting) : AT_REST;
}

/** One call as its screen sees it. `entrant`: the screen was opened for a call that is ringing already. */
export function useCall({ entrant = false } = {}) {
  const [state, setState] = useState(() => atMount(entrant));
  const { callState, callInfo, endReason } = state;
  const change = (fields: Partial<CallState>) => setState((before) => ({ ...before, ...fields }));

  // At once, or an ending might slip by. A layout effect would rest while other pages keep this one frozen.
  useInsertionEffect(
    () => callService.addListener((event, payload) => setState((before) => afterCallEvent(before, event, payload))),
    [],
  );

  useEffect(() => {
    if (callState !== 'ACTIVE') return;
    // By the clock: timers rest while the phone's screen does.
    const since = Date.now();
    const tick = () => setState((before) => ({ ...before, duration: Math.round((Date.now() - since) / 1000) }));
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [callState]);

  useEffect(() => {
    if (callState !== 'ENDED') return;
    const timer = setTimeout(() => setState(AT_REST), endReason === ELSEWHERE ? 0 : BACK_TO_REST_MS);
    return () => clearTimeout(timer);
  }, [callState, endReason]);

  return {
    ...state,
    initiateCall: (calleeId: string) => callService.initiateCall(calleeId),
    acceptCall: async () => {
      if (!callInfo?.callId) return;
      change({ accepting: true });
      await callService.acceptCall(callInfo.callId).catch((failure) => {
        change({ accepting: false });
        throw failure;
      });
    },
    rejectCall: () => {
      if (callInfo?.callId) callService.rejectCall(callInfo.callId);
    },
    hangup: () => callService.hangup(),
    toggleMute: () => change({ isMuted: callService.toggleMute() }),
    basculerHautParleur: () => change({ hautParleur: callService.basculerHautParleur() }),
  };
}

export type Call = ReturnType<typeof useCall>;
