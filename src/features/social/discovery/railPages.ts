import { eachOnce } from '#/core/eachOnce';
import type { DiscoverProfile } from './discoverProfile';
import { getDiscoverAll, getDiscoverRecentNetwork, getDiscoverSuggested, getDiscoverTrending } from './discoveryApi';

const SOURCES = {
  suggested: getDiscoverSuggested,
  recentNetwork: getDiscoverRecentNetwork,
  trending: getDiscoverTrending,
  allProfiles: getDiscoverAll,
};

export type RailKind = keyof typeof SOURCES;

type Pages<Profile> = readonly (readonly (Profile | null)[])[];

export const fetchDiscoverRailPage = (
  kind: RailKind,
  pageSize: number,
  offset: number,
): Promise<(DiscoverProfile | null)[]> => SOURCES[kind](pageSize, offset);

/** A profile that comes again on a later page keeps its first place. */
export const profilsDesPages = <Profile extends { id: string }>(pages: Pages<Profile> = []): Profile[] =>
  eachOnce(pages.flat().flatMap((one) => one ?? []));

/** The server takes those who have just been followed out of its lists: counting them would skip as many others. */
export function prochainOffset(pages: Pages<{ id: string }>, pageSize: number, followed: ReadonlySet<string>) {
  const last = pages.at(-1);
  if (!last || last.length < pageSize) return;
  const seen = profilsDesPages(pages);
  const unread = pages.flat().filter((one) => one === null).length;
  if (seen.length === profilsDesPages(pages.slice(0, -1)).length && !last.includes(null)) return;
  return unread + seen.filter(({ id }) => !followed.has(id)).length;
}
