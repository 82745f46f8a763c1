import { useState } from 'react';

interface CardState {
  sheet: 'menu' | 'repost' | 'share' | 'picker' | null;
  contentExpanded: boolean;
  contentTruncated: boolean;
}

const AT_REST: CardState = { sheet: null, contentExpanded: false, contentTruncated: false };

const changes = (state: CardState, next: Partial<CardState>) =>
  Object.entries(next).some(([field, value]) => state[field as keyof CardState] !== value);

/** What the member did to one post's card. A list gives the card to other posts: they start at rest. */
export function useCardState(postId: string) {
  const [held, hold] = useState({ ...AT_REST, postId });
  if (held.postId !== postId) hold({ ...AT_REST, postId });

  // What a closing sheet or a slow answer asks for the former post must not reach the next one.
  const change = (next: Partial<CardState>) =>
    hold((state) => (state.postId === postId && changes(state, next) ? { ...state, ...next } : state));

  return { ...held, change };
}
