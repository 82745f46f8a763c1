import type { QueryClient } from '@tanstack/react-query';
import type { Known } from './useWrite';

interface Made<Row, Asked> {
  /** What the member has seen of the list before the press. */
  seen: (client: QueryClient, asked: Asked) => readonly Row[] | undefined;
  /** The same list, from the server. */
  read: (asked: Asked) => Promise<readonly Row[]>;
  isIt: (row: Row, asked: Asked) => boolean;
}

/**
 * For a write that makes something, the two hooks that find it after a lost answer: what looks like it and wasn't there
 * before the press. The time can't tell, since the phone's clock may be wrong.
 */
export function findsNewcomer<Row extends { id: string }, Asked extends object>({
  seen,
  read,
  isIt,
}: Made<Row, Asked>) {
  const before = new WeakMap<Asked, readonly string[]>();
  return {
    onMutate: (asked: Asked, { client }: { client: QueryClient }) => {
      const rows = seen(client, asked);
      if (rows)
        before.set(
          asked,
          rows.map(({ id }) => id),
        );
    },
    lookUp: async (asked: Asked): Promise<Known<Row> | undefined> => {
      const alike = (await read(asked)).filter((row) => isIt(row, asked));
      const known = before.get(asked);
      const made = known && alike.find(({ id }) => !known.includes(id));
      if (made) return { answer: made };
      // One that looks like it may be an older one.
      return known || alike.length === 0 ? null : undefined;
    },
  };
}
