import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { isRow, listOf } from '#/core/api/servedRows';
import { type ContactMatch, lireCorrespondance } from './contactMatch';
import { type DiscoverProfile, readDiscoverProfile } from './discoverProfile';

const PAGE = 10;

/** Null holds the place of a row that can't be read: pages are counted as they were served. */
async function getProfiles(list: string, params: Record<string, string | number>): Promise<(DiscoverProfile | null)[]> {
  const { data } = await apiClient.get(`/social/discover/${list}`, { params });
  return listOf(data).map((row) => (isRow(row) && readDiscoverProfile(row)) || null);
}

const pagesOf =
  (list: string) =>
  (limit = PAGE, offset = 0) =>
    getProfiles(list, { limit, offset });

export const getDiscoverTopPredictors = pagesOf('top-predictors');
export const getDiscoverSuggested = pagesOf('suggested');
export const getDiscoverRecentNetwork = pagesOf('recent-network');
export const getDiscoverTrending = pagesOf('trending');
export const getDiscoverAll = pagesOf('all');

/** Members who are like another one. */
export const getDiscoverSimilar = (userId: string, limit = PAGE) => getProfiles('similar', { userId, limit });

export async function matchContacts(emails: string[]): Promise<ContactMatch[]> {
  const { data } = await apiClient.post('/social/contacts/match', { emails });
  return listOf(data?.matches).flatMap((row) => lireCorrespondance(row) ?? []);
}

/** The member doesn't want to see this suggestion again. */
export async function dismissDiscoverSuggestion(userId: string): Promise<void> {
  await apiClient.post('/social/discover/dismiss', { userId });
}

export async function undoDismissDiscoverSuggestion(userId: string): Promise<void> {
  await apiClient.delete(path`/social/discover/dismiss/${userId}`);
}

export async function getDismissedDiscoverSuggestions(): Promise<string[]> {
  const { data } = await apiClient.get('/social/discover/dismissed');
  return listOf(data).filter((id) => typeof id === 'string');
}
