import type { Routes } from '#/core/navigation/navigationRef';

export type DirectChatParams = Routes['DirectChat'];
