import { apiClient } from '#/core/api/apiClient';
import { bodyOf } from '#/core/api/bodyOf';
import { isRow, withTexts } from '#/core/api/servedRows';
import { SILENTLY_ONCE } from '#/core/api/silently';
import type { FullProfile, FullStats, StatsPeriod } from './profileRecords';

export const INTERESTED_CATEGORIES = 5;

function recordOf<Body>({ data }: { data: Body }) {
  if (!isRow(data)) throw new Error('The answer is no record.');
  return data;
}

const FULL_PROFILE_TEXTS = ['id', 'username', 'email', 'avatarUrl', 'coverUrl'];

export const getFullProfile = (): Promise<FullProfile> =>
  apiClient
    .get('/users/me/profile')
    .then((answer) => withTexts(recordOf(answer), FULL_PROFILE_TEXTS) as unknown as FullProfile);

export const requestEmailChange = (change: {
  newEmail: string;
  code: string;
}): Promise<{ verificationSentTo?: string } | null> =>
  apiClient.post('/users/me/email/change', change, SILENTLY_ONCE).then(bodyOf);

export const getInterestedCategories = (limit = INTERESTED_CATEGORIES): Promise<unknown> =>
  apiClient.get('/users/me/categories/interested', { params: { limit } }).then(bodyOf);

export const getFullStats = (period?: StatsPeriod | ''): Promise<FullStats> =>
  apiClient.get(period ? `/statistics?period=${period}` : '/statistics').then(recordOf);
