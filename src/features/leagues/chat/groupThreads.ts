import type { ChatFamily } from '#/features/chat/messages/chatFamily';
import { createHistory } from '#/features/chat/messages/history';
import { withStored } from '#/features/chat/messages/threadCache';
import { groupThreads } from '#/features/chat/messages/threads';
import { getGroupMessages } from './leagueChatApi';

/** The live list with a pushed message: once, and in the place of its local copy. */
export const ajouterAuFilDuGroupe = withStored;

export const groupHistory = createHistory(groupThreads, (id, cursor) => getGroupMessages(id, 30, cursor));

export const groupHistoryQuery = groupHistory.query;

export const LEAGUES: ChatFamily = { threads: groupThreads, history: groupHistory, stars: 'group' };
