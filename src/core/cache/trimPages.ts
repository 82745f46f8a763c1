import type { InfiniteData } from '@tanstack/react-query';

/** A paged cache cut to its first pages: fetching it again asks for every page that it holds, one after the other. */
export function trimInfiniteFeedPages<T extends InfiniteData<unknown> | undefined>(data: T, n: number): T {
  if (!data || n < 1 || data.pages.length <= n) return data;
  return { ...data, pages: data.pages.slice(0, n), pageParams: data.pageParams.slice(0, n) };
}
