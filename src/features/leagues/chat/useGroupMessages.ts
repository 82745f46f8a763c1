import { useInfiniteQuery } from '@tanstack/react-query';
import { groupThreads } from '#/features/chat/messages/threads';
import { useMergedThread } from '#/features/chat/messages/useConversationMessages';
import { groupHistoryQuery } from './groupThreads';

/** The pages and the live list of a league's chat as one. `GroupSocketRouter` keeps both current. */
export const useGroupMessages = (id: string) =>
  useMergedThread(useInfiniteQuery({ ...groupHistoryQuery(id), enabled: id !== '' }), groupThreads.liveKey(id));
