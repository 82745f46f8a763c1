import type { DiscoverProfile } from './discoverProfile';
import { getDiscoverAll, getDiscoverRecentNetwork, getDiscoverSuggested, getDiscoverTrending } from './discoveryApi';

const SOURCES = {
  suggested: getDiscoverSuggested,
  recentNetwork: getDiscoverRecentNetwork,
  trending: getDiscoverTrending,
  allProfiles: getDiscoverAll,
};

export type RailKind = keyof typeof SOURCES;

type Pages<Profile> = readonly (readonly Profile[])[];

export const fetchDiscoverRailPage = (kind: RailKind, pageSize: number, offset: number): Promise<DiscoverProfile[]> =>
  SOURCES[kind](pageSize, offset);

/** A profile that comes again on a later page keeps its first place. */
export function profilsDesPages<Profile extends { id: string }>(pages: Pages<Profile> = []): Profile[] {
  const byId = new Map<string, Profile>();
  for (const profile of pages.flat()) if (!byId.has(profile.id)) byId.set(profile.id, profile);
  return [...byId.values()];
}

/** The server takes those who have just been followed out of its lists: counting them would skip as many others. */
export function prochainOffset(pages: Pages<{ id: string }>, pageSize: number, followed: ReadonlySet<string>) {
  const last = pages.at(-1);
  if (!last || last.length < pageSize) return;
  const seen = profilsDesPages(pages);
  if (seen.length === profilsDesPages(pages.slice(0, -1)).length) return;
  return seen.filter(({ id }) => !followed.has(id)).length;
}
