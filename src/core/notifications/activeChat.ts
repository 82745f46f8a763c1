import { auFinDeSession } from '#/core/session/purge';

// What the member is reading raises no banner.
let conversationId: string | null = null;
let groupId: string | null = null;

export function setActiveConversation(id: string | null) {
  conversationId = id;
}

export function setActiveGroup(id: string | null) {
  groupId = id;
}

export const isViewingConversation = (id: unknown) => Boolean(id) && id === conversationId;
export const isViewingGroup = (id: unknown) => Boolean(id) && id === groupId;

auFinDeSession(() => {
  conversationId = null;
  groupId = null;
});
