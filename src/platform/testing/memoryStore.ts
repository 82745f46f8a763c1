/** Lets a test make the next calls of an operation fail. */
export function failNext<Operation extends string>() {
  const left = new Map<Operation, number>();
  return {
    next: (operation: Operation, times = 1) => left.set(operation, times),
    clear: () => left.clear(),
    check: (operation: Operation) => {
      const count = left.get(operation) ?? 0;
      if (count === 0) return;
      left.set(operation, count - 1);
      throw new Error(`${operation} failed`);
    },
  };
}

/** The three operations that the two stores share, over a map. */
export function memoryStore(
  map: Map<string, string>,
  failing: { check: (operation: 'getItem' | 'setItem' | 'removeItem') => void },
) {
  return {
    getItem: async (key: string) => {
      failing.check('getItem');
      return map.get(key) ?? null;
    },
    setItem: async (key: string, value: string) => {
      failing.check('setItem');
      map.set(key, value);
    },
    removeItem: async (key: string) => {
      failing.check('removeItem');
      map.delete(key);
    },
  };
}
