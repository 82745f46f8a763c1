import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EventChatPanel, type EventChatPanelProps } from './EventChatPanel';

/** The chat, as large as the place it is given. */
export const ChatTab = memo(function ChatTab(props: EventChatPanelProps) {
  return (
    <View style={styles.plein}>
      <EventChatPanel {...props} />
    </View>
  );
});

const styles = StyleSheet.create({ plein: { flex: 1 } });
