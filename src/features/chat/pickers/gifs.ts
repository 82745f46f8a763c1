import { useInfiniteQuery } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { fieldsOf } from '#/core/api/servedRows';
import { eachOnce } from '#/core/eachOnce';

export interface GifItem {
  id: string;
  /** What is sent. */
  url: string;
  /** What the grid draws. */
  previewUrl: string;
  title?: string;
}

export interface GifPage {
  data: GifItem[];
  pagination: { offset: number; count: number; totalCount: number };
}

const PAGE = 24;
const FRESH_MS = 300_000;

async function gifPage(address: string, params: object): Promise<GifPage> {
  const body = (await apiClient.get(address, { params })).data;
  const { data, pagination } = fieldsOf(body);
  if (!Array.isArray(data) || !pagination) throw new Error('The answer is no page of GIFs');
  return body;
}

export const searchGifs = (q: string, limit = PAGE, offset = 0) => gifPage('/giphy/search', { q, limit, offset });

export const trendingGifs = (limit = PAGE, offset = 0) => gifPage('/giphy/trending', { limit, offset });

export function nextGifOffset({ pagination: { offset, count, totalCount } }: GifPage) {
  return count > 0 && offset + count < totalCount ? offset + count : undefined;
}

export const gifsOf = (pages: readonly GifPage[] = []) =>
  eachOnce(pages.flatMap(({ data }) => data.filter((gif) => gif?.url)));

/** The GIFs for a text; the trending ones for a blank one. */
export const useGifs = (text: string) =>
  useInfiniteQuery({
    queryKey: ['gifs', text],
    queryFn: ({ pageParam }) => (text.trim() ? searchGifs(text, PAGE, pageParam) : trendingGifs(PAGE, pageParam)),
    initialPageParam: 0,
    getNextPageParam: nextGifOffset,
    staleTime: FRESH_MS,
  });
