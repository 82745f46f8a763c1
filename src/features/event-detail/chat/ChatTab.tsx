import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FournisseurConversationV2 } from '#/features/chat/bubbles/ConversationV2';
import { EventChatPanel, type EventChatPanelProps } from './EventChatPanel';

/** The chat, as large as the place it is given. */
export const ChatTab = memo(function ChatTab(props: EventChatPanelProps) {
  return (
    <View style={styles.plein}>
      <FournisseurConversationV2 actif>
        <EventChatPanel {...props} />
      </FournisseurConversationV2>
    </View>
  );
});

const styles = StyleSheet.create({ plein: { flex: 1 } });
