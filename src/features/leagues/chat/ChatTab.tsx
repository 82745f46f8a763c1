import { useQueryClient } from '@tanstack/react-query';
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatSkeleton } from '#/features/chat/composer/ChatSkeleton';
import { groupThreads } from '#/features/chat/messages/threads';
import { normalizeWallpaperPattern } from '#/features/chat/messages/wallpaperPattern';
import { ChatWallpaper } from '#/features/chat/wallpaper/ChatWallpaper';
import { ChatBody, type ChatBodyProps } from './ChatBody';

/** With no message to show yet, the opening's first frame is spared the building of the whole chat. */
export const ChatTab = memo(function ChatTab(props: ChatBodyProps) {
  const client = useQueryClient();
  const [isBuilt, setBuilt] = useState(() => groupThreads.keys(props.groupId).some((key) => client.getQueryData(key)));

  useEffect(() => {
    const frame = requestAnimationFrame(() => setBuilt(true));
    return () => cancelAnimationFrame(frame);
  }, []);

  if (isBuilt) return <ChatBody {...props} />;
  return (
    <View style={styles.fill}>
      <ChatWallpaper pattern={normalizeWallpaperPattern(props.group?.chatWallpaper)} />
      <ChatSkeleton />
    </View>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
