import { queryKeys } from '#/core/cache/queryKeys';
import { createHistory } from '#/features/chat/messages/history';
import { createThreadCache, withStored } from '#/features/chat/messages/threadCache';
import { getGroupMessages } from './leagueChatApi';

export const groupThreads = createThreadCache(queryKeys.groups);

/** The live list with a pushed message: once, and in the place of its local copy. */
export const ajouterAuFilDuGroupe = withStored;

export const groupHistory = createHistory(groupThreads, (id, cursor) => getGroupMessages(id, undefined, cursor));

export const groupHistoryQuery = groupHistory.query;
