export interface DeliveryOptions {
  /** Milliseconds of silence after which the last message of a burst is delivered. */
  debounce?: number;
  /** Milliseconds after a delivery during which messages are dropped. Ignored beside `debounce`. */
  throttle?: number;
}

/** Decides which messages of a stream reach the handler, and when. */
export function createDelivery<T>(deliver: (message: T) => void, { debounce, throttle }: DeliveryOptions) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let nextAt = 0;

  function receive(message: T) {
    if (debounce) {
      clearTimeout(timer);
      timer = setTimeout(() => {
        if (message !== null) deliver(message);
      }, debounce);
      return;
    }
    if (throttle) {
      const now = performance.now();
      if (now < nextAt) return;
      nextAt = now + throttle;
    }
    deliver(message);
  }

  return { receive, cancel: () => clearTimeout(timer) };
}
