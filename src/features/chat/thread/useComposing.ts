import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { isLocalCopy } from '#/core/messages/message';
import type { InputBarHandle } from '#/features/chat/composer/ChatTextInputBar';
import { useRetourFermePanneau } from './actionsPanel/useRetourFermePanneau';
import type { ChatViewProps } from './chatViewProps';

/** A tab of the panel where there is an input, else one of the toolbar's pickers. */
export type Surface = 'emoji' | 'sonic' | 'stickers' | 'gif';

/** By then the keyboard has come, where there is one. */
const HANDOFF_MS = 450;

/** What is open around the composer, and which message is being answered. */
export function useComposing({ messages, showActions, onShowActions }: ChatViewProps) {
  const inputRef = useRef<InputBarHandle>(null);
  const [surface, setSurface] = useState<Surface>();
  const [isHandingOff, setHandingOff] = useState(false);
  const [replyId, setReplyId] = useState<string>();
  const answerable = (messageId: string | undefined) =>
    messageId ? messages.find((one) => one.id === messageId && !one.isDeleted && !isLocalCopy(one)) : undefined;

  useEffect(() => {
    if (!isHandingOff) return;
    const timer = setTimeout(() => setHandingOff(false), HANDOFF_MS);
    return () => clearTimeout(timer);
  }, [isHandingOff]);

  const dismissChatSurfaces = () => {
    setSurface(undefined);
    onShowActions?.(false);
  };
  useRetourFermePanneau(surface !== undefined, dismissChatSurfaces);

  return {
    inputRef,
    surface,
    setSurface,
    isHandingOff,
    isAnyOpen: surface !== undefined || Boolean(showActions),
    dismissChatSurfaces,
    replyTarget: answerable(replyId),
    clearReply: () => setReplyId(undefined),
    replyTo: (messageId: string) => {
      if (!answerable(messageId)) return;
      setReplyId(messageId);
      inputRef.current?.focus();
    },
    /** The panel's place is held until the keyboard is there, so that the composer doesn't dip. */
    giveWayToKeyboard: () => {
      if (surface) setHandingOff(true);
      dismissChatSurfaces();
    },
    open: (next: Surface) => {
      setSurface(next);
      onShowActions?.(false);
      inputRef.current?.blur();
      Keyboard.dismiss();
    },
  };
}

export type Composing = ReturnType<typeof useComposing>;
