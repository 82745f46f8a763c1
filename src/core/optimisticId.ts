const PREFIX = 'optimistic-';

let made = 0;

/** For a record that the server hasn't named yet. */
export const makeOptimisticId = () => {
  made += 1;
  return `${PREFIX}${Date.now()}-${made}`;
};

export const isOptimisticId = (id: string | null | undefined) => Boolean(id?.startsWith(PREFIX));
