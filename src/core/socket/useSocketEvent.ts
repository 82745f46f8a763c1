import { useEffect, useEffectEvent } from 'react';
import { monitoring } from '#/platform/monitoring';
import { createDelivery, type DeliveryOptions } from './delivery';
import type { PushedEvents } from './events';
import { useSocketState } from './SocketProvider';
import { socketService } from './socketService';

/** One malformed message must neither keep others from hearing it nor, from a timer, end the app. */
const guarded =
  <T>(eventName: string, handler: (payload: T) => void) =>
  (payload: T) => {
    try {
      handler(payload);
    } catch (error) {
      monitoring.captureException(error, { tags: { socketEvent: eventName } });
    }
  };

/** Calls the latest `handler` with what the server pushes under this name, for as long as the caller is shown. */
export function useSocketEvent<Name extends keyof PushedEvents>(
  eventName: Name,
  handler: (payload: PushedEvents[Name]) => void,
  options: DeliveryOptions = {},
) {
  const { isConnected } = useSocketState();
  const { debounce, throttle } = options;
  const deliver = useEffectEvent(handler);

  // biome-ignore lint/correctness/useExhaustiveDependencies: isConnected moves the listener to a client that replaced the last one.
  useEffect(() => {
    const client = socketService.socket;
    if (!client) return;
    const { receive, cancel } = createDelivery<PushedEvents[Name]>(
      guarded(eventName, (payload) => deliver(payload)),
      { debounce, throttle },
    );
    const name: string = eventName;
    client.on(name, receive);
    return () => {
      cancel();
      client.off(name, receive);
    };
  }, [eventName, isConnected, debounce, throttle]);
}
