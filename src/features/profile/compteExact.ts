import { sum } from '#/core/sum';

/** How long a paged list is: unknown until its last page has been read. */
export function compteExact(pages: readonly { items: number; hasMore: boolean }[] | null | undefined) {
  if (!pages?.length || pages.at(-1)?.hasMore) return null;
  return sum(pages.map(({ items }) => items));
}
