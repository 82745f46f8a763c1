import type { WallPage } from '#/features/wall/klash';

/** How many open klashs an event has; null when there is none, or nobody can tell. */
export function compteDesKlashs(pages: readonly WallPage[] | undefined, aUneSuite: boolean): number | null {
  const charges = pages?.flatMap(({ items }) => items) ?? [];
  const fermes = charges.filter(({ status }) => typeof status === 'string' && status !== 'OPEN').length;
  const total = pages?.[0]?.total ?? (aUneSuite ? 0 : charges.length);
  return total > fermes ? total - fermes : null;
}
