import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { listWithin } from '#/core/api/servedRows';
import { queryKeys } from '#/core/cache/queryKeys';
import * as api from './packsApi';
import { asRecord, checkedBy, oneMoreTryUnless, STICKER_QUERY } from './stickerCache';

const keys = queryKeys.sonicStickers;
const PAGE = 20;

export const asPackList = checkedBy((body) => listWithin(body) !== undefined);

export const useSonicStickerPacks = (params: api.PackListParams = {}) =>
  useQuery({ ...STICKER_QUERY, queryKey: keys.packsList(params), queryFn: () => api.getSonicStickerPacks(params) });

export const useSonicStickerPacksInfinite = (section: string, sort: string) =>
  useInfiniteQuery({
    ...STICKER_QUERY,
    queryKey: keys.packsInfiniteList({ section, sort }),
    queryFn: ({ pageParam }) =>
      api.getSonicStickerPacks({ section, sort, limit: PAGE, offset: pageParam }).then(asPackList),
    initialPageParam: 0,
    getNextPageParam: ({ meta }) => (meta?.hasMore ? meta.offset + meta.limit : undefined),
  });

export const useCreatedPacks = ({ enabled = true } = {}) =>
  useQuery({
    ...STICKER_QUERY,
    queryKey: keys.createdPacks,
    queryFn: () => api.getCreatedPacks().then(asPackList),
    enabled,
  });

export const useMySonicStickerPacks = () =>
  useQuery({ ...STICKER_QUERY, queryKey: keys.myPacks, queryFn: () => api.getMySonicStickerPacks().then(asPackList) });

export const useSonicStickerPack = (id: string, options?: { refetchOnMount: 'always' }) =>
  useQuery({
    ...STICKER_QUERY,
    ...options,
    queryKey: keys.pack(id),
    queryFn: () => api.getSonicStickerPack(id).then(asRecord),
    enabled: id !== '',
    retry: oneMoreTryUnless([404]),
  });
