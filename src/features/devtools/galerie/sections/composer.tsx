import { useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { FournisseurConversationV2 } from '#/features/chat/bubbles/ConversationV2';
import { ChatMatchToolbar } from '#/features/chat/composer/ChatMatchToolbar';
import { ChatSkeleton } from '#/features/chat/composer/ChatSkeleton';
import { ChatTextInputBar } from '#/features/chat/composer/ChatTextInputBar';
import { ReplyPreview } from '#/features/chat/composer/ReplyPreview';
import { TypingIndicator } from '#/features/chat/composer/TypingIndicator';
import { VoiceRecordingOverlay } from '#/features/chat/recorder/VoiceRecordingOverlay';
import { ChatWallpaper } from '#/features/chat/wallpaper/ChatWallpaper';

const nothing = () => {};
const QUOTED = { id: 'quoted', content: "Tu as vu l'étape du Ventoux ?", senderUsername: 'léa.m' };

function BottomOfAChat({ redesigned }: { redesigned: boolean }) {
  const metering = useSharedValue(-25);
  const [showActions, setShowActions] = useState(false);
  return (
    <FournisseurConversationV2 actif={redesigned}>
      <TypingIndicator username="léa.m" />
      <View>
        <ReplyPreview message={QUOTED} onClose={nothing} />
        <ChatTextInputBar
          enableImages
          enableVoice
          longueurMax={120}
          onEmojiPress={nothing}
          onMicPress={nothing}
          onPickImage={nothing}
          onSubmit={nothing}
          onToggleActions={() => setShowActions(!showActions)}
          showActions={showActions}
        />
      </View>
      <VoiceRecordingOverlay
        duration={65}
        isRecording={false}
        metering={metering}
        onCancel={nothing}
        onSend={nothing}
      />
    </FournisseurConversationV2>
  );
}

const Exemples = () => (
  <>
    <BottomOfAChat redesigned />
    <BottomOfAChat redesigned={false} />
    <ChatMatchToolbar
      emojiActive
      gifActive={false}
      hasGifPack
      onEmojiPress={nothing}
      onGifPress={nothing}
      onSonicPress={nothing}
      sonicActive={false}
    />
    <View style={{ flexDirection: 'row', gap: 8, height: 140 }}>
      {['doodle', 'dots', 'grid', 'waves'].map((pattern) => (
        <View key={pattern} style={{ flex: 1 }}>
          <ChatWallpaper pattern={pattern} />
        </View>
      ))}
    </View>
    <View style={{ height: 420 }}>
      <ChatSkeleton />
    </View>
  </>
);

export const composer = {
  titre: "Bas d'une discussion",
  recette: "Le dessin actuel, puis l'ancien ; la barre d'un match, les quatre fonds, l'attente",
  Exemples,
};
