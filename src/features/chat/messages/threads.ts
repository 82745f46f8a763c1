import { queryKeys } from '#/core/cache/queryKeys';
import { createThreadCache } from './threadCache';

export const directThreads = createThreadCache(queryKeys.conversations);

export const groupThreads = createThreadCache(queryKeys.groups);

export const {
  keys: directKeys,
  patch: patchDirectMessage,
  patchWhere: patchDirectMessagesWhere,
  readLive: readLiveList,
  writeLive: writeLiveList,
  refresh: refreshHistories,
} = directThreads;
