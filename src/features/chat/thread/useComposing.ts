import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { InputBarHandle } from '#/features/chat/composer/ChatTextInputBar';
import { isAnswerable, type Message } from '#/features/chat/messages/message';
import { useRetourFermePanneau } from './actionsPanel/useRetourFermePanneau';
import type { ChatViewProps } from './chatViewProps';
import { stillAnswerable } from './stillAnswerable';

/** A tab of the panel where there is an input, else one of the toolbar's pickers. */
export type Surface = 'emoji' | 'sonic' | 'stickers' | 'gif';

/** By then the keyboard has come, where there is one. */
const HANDOFF_MS = 450;

/** What is open around the composer, and which message is being answered. */
export function useComposing({ messages, showActions, onShowActions }: ChatViewProps) {
  const inputRef = useRef<InputBarHandle>(null);
  const [surface, setSurface] = useState<Surface>();
  const [isHandingOff, setHandingOff] = useState(false);
  const [answered, setAnswered] = useState<Message>();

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
    replyTarget: answered && stillAnswerable(messages, answered),
    clearReply: () => setAnswered(undefined),
    replyTo: (messageId: string) => {
      const message = messages.find(({ id }) => id === messageId);
      if (!message || !isAnswerable(message)) return;
      setAnswered(message);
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
