import { useInfiniteQuery } from '@tanstack/react-query';
import { useMergedThread } from '#/features/chat/messages/useConversationMessages';
import { groupHistoryQuery, groupThreads } from './groupThreads';

/** The pages and the live list of a league's chat as one. `GroupSocketRouter` keeps both current. */
export const useGroupMessages = (id: string) =>
  useMergedThread(useInfiniteQuery({ ...groupHistoryQuery(id), enabled: id !== '' }), groupThreads.liveKey(id));
