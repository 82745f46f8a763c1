import { StyleSheet, View } from 'react-native';
import { ChatMatchToolbar } from '#/features/chat/composer/ChatMatchToolbar';
import { GifPicker } from '#/features/chat/pickers/GifPicker';
import { LazySonicStickerPicker } from '#/features/chat/pickers/LazySonicStickerPicker';
import { FeuilleEmoji } from '#/ui/pickers/emoji/FeuilleEmoji';
import type { ChatViewProps } from './chatViewProps';
import type { Composing, Surface } from './useComposing';

/** Where nobody writes: an emoji, a GIF or a sonic sticker is sent as soon as it is chosen. */
export function MatchComposer({ chat, composing }: { chat: ChatViewProps; composing: Composing }) {
  const { surface, setSurface, dismissChatSurfaces: close } = composing;
  const { enableGifPicker, enableSonicPicker, onCreateSticker } = chat;
  const toggle = (wanted: Surface, isOffered = true) =>
    setSurface(isOffered && surface !== wanted ? wanted : undefined);
  const sending = (send: ((choice: string) => void) | undefined) => (choice: string) => {
    close();
    send?.(choice);
  };
  const createSticker = () => {
    close();
    onCreateSticker?.();
  };
  return (
    <>
      {surface === 'sonic' ? (
        <View style={styles.picker}>
          <LazySonicStickerPicker
            onCreatePress={onCreateSticker && createSticker}
            onSelect={sending(chat.onSendSonicSticker)}
            visible
          />
        </View>
      ) : null}
      {enableGifPicker ? <GifPicker onSelect={sending(chat.onSendGif)} visible={surface === 'gif'} /> : null}
      <ChatMatchToolbar
        emojiActive={surface === 'emoji'}
        gifActive={surface === 'gif'}
        hasGifPack={chat.hasGifPack}
        onEmojiPress={() => toggle('emoji')}
        onGifPress={() => toggle('gif', Boolean(enableGifPicker))}
        onSonicPress={() => toggle('sonic', Boolean(enableSonicPicker))}
        sonicActive={surface === 'sonic'}
      />
      <FeuilleEmoji onChoisir={sending(chat.onSendText)} onClose={close} visible={surface === 'emoji'} />
    </>
  );
}

const styles = StyleSheet.create({ picker: { height: 280 } });
