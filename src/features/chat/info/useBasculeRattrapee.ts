import { useEffect, useState } from 'react';

const MOST_CALLS = 3;

interface Toggle {
  servi: boolean;
  /** Flips the value on the server and answers with the new one. */
  basculer: () => Promise<boolean>;
  /** Also after the screen has closed, so that the cache learns the value. */
  surSucces?: (valeur: boolean) => void;
  surEchec?: () => void;
}

function createSwitch(first: Toggle, show: (value: boolean) => void) {
  let toggle = first;
  let wanted = first.servi;
  let confirmed = first.servi;
  let isRunning = false;
  let isMounted = true;

  function settleOn(value: boolean) {
    wanted = value;
    confirmed = value;
    if (isMounted) show(value);
  }

  async function catchUp() {
    for (let calls = 0; calls < MOST_CALLS && confirmed !== wanted; calls++) confirmed = await toggle.basculer();
  }

  async function runBurst() {
    isRunning = true;
    const isDone = await catchUp().then(
      () => true,
      () => false,
    );
    isRunning = false;
    settleOn(confirmed);
    if (isDone) toggle.surSucces?.(confirmed);
    else if (isMounted) toggle.surEchec?.();
  }

  return {
    follow(latest: Toggle) {
      if (latest.servi !== toggle.servi && !isRunning) settleOn(latest.servi);
      toggle = latest;
    },
    mount() {
      isMounted = true;
      return () => {
        isMounted = false;
      };
    },
    change(value: boolean) {
      wanted = value;
      show(value);
      if (!isRunning) void runBurst();
    },
  };
}

/** A switch that answers at once, over a server that can only flip: it flips until it has the member's last choice. */
export function useBasculeRattrapee(toggle: Toggle) {
  const [valeur, show] = useState(toggle.servi);
  const [control] = useState(() => createSwitch(toggle, show));
  useEffect(() => control.mount(), [control]);
  useEffect(() => control.follow(toggle));
  return { valeur, changer: control.change };
}
