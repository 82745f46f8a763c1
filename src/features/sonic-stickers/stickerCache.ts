import { type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getErrorStatus } from '#/core/api/apiErrors';
import { fieldsOf } from '#/core/api/servedRows';
import { invalidate } from '#/core/cache/invalidate';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';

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

/** The second half of a double tap can come before the button is drawn as busy: it joins the request under way. */
export function useSendOnce<Variables, Answer>(send: (variables: Variables) => Promise<Answer>) {
  const [sendOnce] = useState(() => {
    const underWay = new Map<string, Promise<Answer>>();
    return (variables: Variables) => {
      const key = JSON.stringify(variables);
      const answer = underWay.get(key) ?? send(variables).finally(() => underWay.delete(key));
      underWay.set(key, answer);
      return answer;
    };
  });
  return sendOnce;
}

/** Sends a change, and has what it makes out of date fetched again. */
export function useStickerChange<Variables, Answer>(
  send: (variables: Variables) => Promise<Answer>,
  outdated: (variables: Variables) => readonly QueryKey[],
) {
  const client = useQueryClient();
  const sendOnce = useSendOnce(send);
  return useMutation({
    mutationFn: (variables: Variables) => sendOnce(variables),
    onSuccess: (_answer, variables) => invalidate(client, ...outdated(variables)),
  });
}
