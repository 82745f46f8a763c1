import { queryKeys } from '#/core/cache/queryKeys';
import type { ChatFamily } from '#/features/chat/messages/chatFamily';
import { createHistory } from '#/features/chat/messages/history';
import { createThreadCache, withStored } from '#/features/chat/messages/threadCache';
import { getGroupMessages } from './leagueChatApi';

export const groupThreads = createThreadCache(queryKeys.groups);

/** The live list with a pushed message: once, and in the place of its local copy. */
export const ajouterAuFilDuGroupe = withStored;

export const groupHistory = createHistory(groupThreads, (id, cursor, limit) => getGroupMessages(id, limit, cursor));

export const groupHistoryQuery = groupHistory.query;

export const LEAGUES: ChatFamily = { threads: groupThreads, history: groupHistory, stars: 'group' };
