import { useEffect, useEffectEvent } from 'react';
import { monitoring } from '#/platform/monitoring';
import { createDelivery, type DeliveryOptions } from './delivery';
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
export function useSocketEvent<T>(eventName: string, handler: (payload: T) => void, options: DeliveryOptions = {}) {
  const { isConnected } = useSocketState();
  const { debounce, throttle } = options;
  const deliver = useEffectEvent(handler);

  // biome-ignore lint/correctness/useExhaustiveDependencies: isConnected moves the listener to a client that replaced the last one.
  useEffect(() => {
    const client = socketService.socket;
    if (!client) return;
    const { receive, cancel } = createDelivery<T>(
      guarded(eventName, (payload) => deliver(payload)),
      { debounce, throttle },
    );
    client.on(eventName, receive);
    return () => {
      cancel();
      client.off(eventName, receive);
    };
  }, [eventName, isConnected, debounce, throttle]);
}
