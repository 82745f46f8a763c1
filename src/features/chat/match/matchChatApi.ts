import type { AxiosResponse } from 'axios';
import { apiClient, getErrorMessage, toApiError } from '#/core/api/apiClient';
import { path } from '#/core/api/path';

/** A message between the two members of a match. What else it brings is for the screen that shows it. */
interface MatchMessage {
  id: string;
  content: string | null;
  createdAt: string;
}

export interface MatchMessagesPage {
  messages: MatchMessage[];
  /** More exist beyond this page. */
  hasMore: boolean;
}

/** Meant for the match as a whole, not for one of its messages. */
export interface MatchReaction {
  id: string;
  type: string;
  content: string;
  sonicStickerId?: string | null;
}

export type NewMatchReaction = Omit<MatchReaction, 'id'>;

async function bodyOf<T>(request: Promise<AxiosResponse<T>>): Promise<T> {
  try {
    return (await request).data;
  } catch (failure) {
    throw toApiError(failure);
  }
}

export const getChatMessages = (matchId: string, limit?: number, cursor?: string): Promise<MatchMessagesPage> =>
  bodyOf(
    apiClient.get(path`/matches/${matchId}/messages`, {
      params: { ...(limit && { limit }), ...(cursor && { cursor }) },
    }),
  );

export const sendChatMessage = (matchId: string, content: string): Promise<MatchMessage> =>
  bodyOf(apiClient.post(path`/matches/${matchId}/messages`, { content }));

export async function getReactions(matchId: string): Promise<MatchReaction[]> {
  const served = await bodyOf(apiClient.get(path`/matches/${matchId}/reactions`));
  if (!Array.isArray(served)) throw new Error(getErrorMessage(null));
  return served.filter(Boolean);
}

export const sendReaction = (
  matchId: string,
  type: string,
  content: string,
  sonicStickerId?: string | null,
): Promise<MatchReaction> =>
  bodyOf(
    apiClient.post(path`/matches/${matchId}/reactions`, { type, content, ...(sonicStickerId && { sonicStickerId }) }),
  );

export async function deleteReaction(matchId: string, id: string): Promise<void> {
  await bodyOf(apiClient.delete(path`/matches/${matchId}/reactions/${id}`));
}
