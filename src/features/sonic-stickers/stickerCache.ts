import { hashKey, type QueryKey } from '@tanstack/react-query';
import { useState } from 'react';
import { getErrorStatus } from '#/core/api/apiErrors';
import { fieldsOf } from '#/core/api/servedRows';
import { invalidate } from '#/core/cache/invalidate';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { NotDoneError, saysNo } from '#/core/write/failures';
import type { findsNewcomer } from '#/core/write/newcomers';
import { useWrite, type Write } from '#/core/write/useWrite';

/** For every query about stickers and packs. */
export const STICKER_QUERY = { staleTime: QUERY_STALE_TIMES.sonicStickers, gcTime: QUERY_GC_TIMES.standard, retry: 1 };

/** An answer of another shape is a failure: it must not pass for a success or an empty list, nor be saved. */
export const checkedBy =
  (fits: (body: unknown) => boolean) =>
  <Body>(body: Body) => {
    if (!fits(body)) throw new Error('Unexpected answer about stickers');
    return body;
  };

export const asRecord = checkedBy((body) => typeof fieldsOf(body).id === 'string');

export const failedWith = (failure: unknown, statuses: readonly number[]) =>
  statuses.includes(getErrorStatus(failure) ?? 0);

export const oneMoreTryUnless = (statuses: readonly number[]) => (failures: number, failure: unknown) =>
  failures < 1 && !failedWith(failure, statuses);

interface StickerChange<Answer, Asked, Shown> extends Omit<Write<Answer, Asked, Shown>, 'touches' | 'onSuccess'> {
  /** What the change makes out of date. */
  touches: (asked: Asked) => QueryKey[];
}

/** A change that nothing shows before what it makes out of date has been read again. */
export const useStickerChange = <Answer, Asked, Shown = unknown>(change: StickerChange<Answer, Asked, Shown>) =>
  useWrite<Answer, Asked, Shown>({
    ...change,
    onSuccess: (_answer, asked, _shown, { client }) => invalidate(client, ...change.touches(asked)),
  });

/**
 * The request and the hooks of what makes something. When its answer was lost, the server may have made it all the same,
 * or may do so yet: the same press again looks for it first, or there would be two.
 */
export function useMakeOnce<Row extends { id: string }, Asked extends object>(
  found: ReturnType<typeof findsNewcomer<Row, Asked>>,
  make: (asked: Asked) => Promise<Row>,
) {
  const [unsure] = useState(() => new Map<string, Asked>());
  return {
    ...found,
    mutationFn: async (asked: Asked) => {
      const key = hashKey([asked]);
      const first = unsure.get(key);
      const made = (first && (await found.lookUp(first))?.answer) ?? (await make(asked));
      unsure.delete(key);
      return made;
    },
    onError: (failure: Error, asked: Asked) => {
      const key = hashKey([asked]);
      const isLost = failure instanceof NotDoneError || !saysNo(failure);
      if (isLost && !unsure.has(key)) unsure.set(key, asked);
    },
  };
}
