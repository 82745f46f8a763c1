import { createStore } from '#/core/createStore';
import { beforeSignOut } from '#/core/session/lastWork';
import { auFinDeSession } from '#/core/session/purge';
import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { appState } from '#/platform/appState';

/** How long a member can take something back before the server hears of it. */
export const UNDO_MS = 5000;

interface Waiting {
  timer: ReturnType<typeof setTimeout>;
  send: () => Promise<unknown>;
}

/**
 * What can still be taken back. It waits outside the page, and goes out at once when the app is left, since its timers
 * may never run then, or when the member signs out.
 */
export function createDeferral<Target>() {
  const waiting = new Map<string, Waiting>();
  /** What waits, is on its way or was sent: the pages show it as done until it is released. */
  const held = createStore<ReadonlyMap<string, Target>>(new Map());
  let isListening = false;

  const sendAll = () =>
    [...waiting.values()].map(({ timer, send }) => {
      clearTimeout(timer);
      return send();
    });

  function release(key: string) {
    const rest = new Map(held.read());
    if (rest.delete(key)) held.set(rest);
  }

  /** Sends nothing. */
  function forget() {
    for (const { timer } of waiting.values()) clearTimeout(timer);
    waiting.clear();
    held.reset();
  }

  beforeSignOut(sendAll);
  auFinDeSession(forget);

  function hold(key: string, target: Target, request: () => Promise<unknown>) {
    if (!isListening) appState.subscribe((phase) => phase !== 'active' && void sendAll());
    isListening = true;
    const send = () => {
      waiting.delete(key);
      return request();
    };
    waiting.set(key, { send, timer: setTimeout(send, UNDO_MS) });
    held.set(new Map(held.read()).set(key, target));
  }

  /** Says whether it was still waiting. */
  function takeBack(key: string): boolean {
    const one = waiting.get(key);
    if (!one) return false;
    clearTimeout(one.timer);
    waiting.delete(key);
    release(key);
    return true;
  }

  /** For the toast, which may outlast the wait: its time stands still while the app is away. */
  const undoOf = (key: string) => ({
    label: i18n.t('common.undo'),
    onPress: () => {
      if (!takeBack(key)) toast.info(i18n.t('common.undoTooLate'));
    },
  });

  return { held, hold, takeBack, undoOf, release, sendAll, forget };
}
