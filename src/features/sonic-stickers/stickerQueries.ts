import { type QueryClient, queryOptions, useMutation, useQuery } from '@tanstack/react-query';
import { fieldsOf } from '#/core/api/servedRows';
import { queryKeys } from '#/core/cache/queryKeys';
import { createSonicSticker, type StickerCreation } from './creationApi';
import { stickersIn } from './sonicSticker';
import { asRecord, checkedBy, failedWith, oneMoreTryUnless, STICKER_QUERY, useStickerChange } from './stickerCache';
import {
  deleteSticker,
  getMySonicStickers,
  getSonicSticker,
  getSonicStickers,
  getStickerLibrary,
  removeStickerFromLibrary,
  reportSticker,
  type StickerFilter,
  saveStickerToLibrary,
} from './stickersApi';

const keys = queryKeys.sonicStickers;
const GONE = [400, 404];

const asPage = checkedBy((body) => Array.isArray(fieldsOf(body).data));
const asList = checkedBy(Array.isArray);

/** The sticker doesn't exist, or no longer: asking again is of no use. */
export const isStickerGone = (failure: unknown) => failedWith(failure, GONE);

const stickerQuery = (id: string) =>
  queryOptions({
    ...STICKER_QUERY,
    queryKey: keys.detail(id),
    queryFn: () => getSonicSticker(id).then(asRecord),
    retry: oneMoreTryUnless(GONE),
  });

export const useSonicSticker = (id: string | null | undefined) =>
  useQuery({ ...stickerQuery(id ?? ''), enabled: Boolean(id) });

export function prechargerSonicSticker(client: QueryClient, id: string) {
  void client.prefetchQuery(stickerQuery(id));
}

export const useSonicStickers = (params: StickerFilter = {}) =>
  useQuery({ ...STICKER_QUERY, queryKey: keys.list(params), queryFn: () => getSonicStickers(params).then(asPage) });

export const useMySonicStickers = () =>
  useQuery({
    ...STICKER_QUERY,
    queryKey: keys.my,
    queryFn: () => getMySonicStickers({ limit: 100 }).then(asPage),
    select: ({ data }) => stickersIn(data),
  });

export const useStickerLibrary = () =>
  useQuery({
    ...STICKER_QUERY,
    queryKey: keys.library,
    queryFn: () => getStickerLibrary().then(asList),
    select: stickersIn,
  });

export const useSaveStickerToLibrary = () => useStickerChange(saveStickerToLibrary, () => [keys.library]);

export const useRemoveStickerFromLibrary = () => useStickerChange(removeStickerFromLibrary, () => [keys.library]);

export const useReportSticker = () =>
  useMutation({
    mutationFn: ({ stickerId, reason }: { stickerId: string; reason?: string }) => reportSticker(stickerId, reason),
  });

export const useCreateSonicSticker = () =>
  useStickerChange(
    (creation: StickerCreation) => createSonicSticker(creation).then(asRecord),
    () => [keys.all],
  );

export const useDeleteSticker = () => useStickerChange(deleteSticker, () => [keys.all]);
