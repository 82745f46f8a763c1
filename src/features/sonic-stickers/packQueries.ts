import { type QueryClient, useInfiniteQuery, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { fieldsOf } from '#/core/api/servedRows';
import { invalidate } from '#/core/cache/invalidate';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import * as api from './packsApi';
import type { SonicStickerPack } from './sonicSticker';
import { asRecord, checkedBy, oneMoreTryUnless, STICKER_QUERY, useSendOnce, useStickerChange } from './stickerCache';

const keys = queryKeys.sonicStickers;
const PAGE = 20;

const asList = checkedBy((body) => Array.isArray(body) || Array.isArray(fieldsOf(body).data));

export const useSonicStickerPacks = (params: api.PackListParams = {}) =>
  useQuery({ ...STICKER_QUERY, queryKey: keys.packsList(params), queryFn: () => api.getSonicStickerPacks(params) });

export const useSonicStickerPacksInfinite = (section: string, sort: string) =>
  useInfiniteQuery({
    ...STICKER_QUERY,
    queryKey: keys.packsInfiniteList({ section, sort }),
    queryFn: ({ pageParam }) =>
      api.getSonicStickerPacks({ section, sort, limit: PAGE, offset: pageParam }).then(asList),
    initialPageParam: 0,
    getNextPageParam: ({ meta }) => (meta?.hasMore ? meta.offset + meta.limit : undefined),
  });

export const useCreatedPacks = ({ enabled = true } = {}) =>
  useQuery({
    ...STICKER_QUERY,
    queryKey: keys.createdPacks,
    queryFn: () => api.getCreatedPacks().then(asList),
    enabled,
  });

export const useMySonicStickerPacks = () =>
  useQuery({ ...STICKER_QUERY, queryKey: keys.myPacks, queryFn: () => api.getMySonicStickerPacks().then(asList) });

export const useSonicStickerPack = (id: string, options?: { refetchOnMount: 'always' }) =>
  useQuery({
    ...STICKER_QUERY,
    ...options,
    queryKey: keys.pack(id),
    queryFn: () => api.getSonicStickerPack(id).then(asRecord),
    enabled: id !== '',
    retry: oneMoreTryUnless([404]),
  });

const poserTelecharge = (client: QueryClient, id: string, isDownloaded: boolean, counts = false) =>
  patchQuery<SonicStickerPack>(client, keys.pack(id), (pack) => ({
    ...pack,
    isDownloaded,
    ...(counts && !pack.isDownloaded && { downloadCount: Number(pack.downloadCount ?? 0) + 1 }),
  }));

const invalidatePackQueries = (client: QueryClient) => invalidate(client, keys.packs, keys.library, keys.list({}));

export function useDownloadSonicStickerPack() {
  const client = useQueryClient();
  const download = useSendOnce(api.downloadSonicStickerPack);
  return useMutation({
    mutationFn: (id: string) => download(id),
    onSuccess: ({ alreadyDownloaded }, id) => poserTelecharge(client, id, true, !alreadyDownloaded),
    onSettled: () => invalidatePackQueries(client),
  });
}

export function useUndownloadSonicStickerPack() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (id: string) => api.undownloadSonicStickerPack(id),
    onSuccess: (_answer, id) => poserTelecharge(client, id, false),
    onSettled: () => invalidatePackQueries(client),
  });
}

type OfPack<T> = T & { packId: string };

export function useRatePack() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: ({ packId, rating }: OfPack<{ rating: number }>) => api.ratePack(packId, rating),
    onSuccess: ({ ratingAvg, ratingCount, myRating }, { packId }) => {
      patchQuery<SonicStickerPack>(client, keys.pack(packId), (pack) => ({
        ...pack,
        ratingAvg,
        ratingCount,
        myRating,
      }));
      invalidate(client, keys.packs);
    },
  });
}

// The member's created packs lie under `packs`.
const authoringQueries = () => [keys.packs];
const editorQueries = () => [keys.packs, keys.my];
const contentQueries = ({ packId }: PackSticker) => [keys.pack(packId), keys.createdPacks, keys.my];

type PackSticker = OfPack<{ stickerId: string }>;

export const useCreatePack = () =>
  useStickerChange((fields: api.PackFields) => api.createPack(fields).then(asRecord), authoringQueries);
export const useWithdrawPack = () => useStickerChange(api.withdrawPack, authoringQueries);
export const useUnpublishPack = () => useStickerChange(api.unpublishPack, authoringQueries);
export const useDeletePack = () => useStickerChange(api.deletePack, authoringQueries);
export const useSubmitPack = () => useStickerChange(api.submitPack, editorQueries);

export const useUpdatePack = () =>
  useStickerChange(
    ({ packId, input }: OfPack<{ input: Partial<api.PackFields> }>) => api.updatePack(packId, input),
    editorQueries,
  );

export const useUploadPackCover = () =>
  useStickerChange(
    ({ packId, imageUri }: OfPack<{ imageUri: string }>) => api.uploadPackCover(packId, imageUri),
    editorQueries,
  );

export const useAddStickerToPack = () =>
  useStickerChange(({ packId, stickerId }: PackSticker) => api.addStickerToPack(packId, stickerId), contentQueries);

export const useRemoveStickerFromPack = () =>
  useStickerChange(
    ({ packId, stickerId }: PackSticker) => api.removeStickerFromPack(packId, stickerId),
    contentQueries,
  );
