import { Image } from 'expo-image';
import { auFinDeSession } from '#/core/session/purge';
import { cloudinaryPresets } from '#/design/images/cdn';
import { appState } from '#/platform/appState';
import type { Message } from './message';

const MOST_AT_ONCE = 12;
const MOST_REMEMBERED = 300;

const asked = new Set<string>();

/** Bubbles draw this very address, so what was fetched ahead is what they show. */
export const urlImageDeChat = (address: string | null | undefined): string | null =>
  address ? cloudinaryPresets.chatImage(address) : null;

/** Fetches pictures before their bubbles are drawn. Never fails. */
export function prefetchChatImages(messages: readonly Pick<Message, 'imageUrl'>[]) {
  if (appState.current() !== 'active') return;
  const addresses = new Set(messages.flatMap(({ imageUrl }) => urlImageDeChat(imageUrl) ?? []));
  const picked = [...addresses].filter((address) => !asked.has(address)).slice(0, MOST_AT_ONCE);
  if (picked.length === 0) return;
  if (asked.size > MOST_REMEMBERED) asked.clear();
  for (const address of picked) asked.add(address);
  const forget = () => {
    for (const address of picked) asked.delete(address);
  };
  Image.prefetch(picked, 'memory-disk').then((isDone) => isDone || forget(), forget);
}

export const oublierImagesDeChatPrechargees = () => asked.clear();

auFinDeSession(oublierImagesDeChatPrechargees);
