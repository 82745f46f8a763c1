import { type ComponentRef, useRef } from 'react';
import type { View } from 'react-native';
import type { Message } from '#/features/chat/messages/message';
import { useTakeFinger } from '#/features/chat/swipe/BalayagePourRepondre';
import type { OnMessageLongPress } from './chatBubbleProps';

type ViewRef = ComponentRef<typeof View>;

/** The three views that the menu of a message measures, and its opener where the chat has such a menu. */
export function useRowViews(message: Message, onMessageLongPress: OnMessageLongPress | undefined) {
  const rangee = useRef<ViewRef>(null);
  const contenu = useRef<ViewRef>(null);
  const bulle = useRef<ViewRef>(null);
  const takeFinger = useTakeFinger();
  const openMenu = () => {
    if (!takeFinger()) return;
    onMessageLongPress?.(message, { rangee: rangee.current, contenu: contenu.current, bulle: bulle.current });
  };
  return { rangee, contenu, bulle, onMenu: onMessageLongPress ? openMenu : undefined };
}
