import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TypingIndicator } from '#/features/chat/composer/TypingIndicator';
import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';

interface QuiEcritProps {
  ids: readonly string[];
  /** Where names are found. */
  messages: readonly EventChatMessage[];
}

/** Somebody is about to speak. It stands over the end of the thread, which leaves it room. */
export function QuiEcrit({ ids, messages }: QuiEcritProps) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  if (ids.length === 0) return null;
  const username = ids.length === 1 ? messages.findLast(({ user }) => user.id === ids[0])?.user.username : undefined;
  return (
    <View style={[styles.ligne, { backgroundColor: page }]} testID="chat-qui-ecrit">
      <TypingIndicator
        {...(username ? { username } : { sentence: t('eventDetail.chatTyping', { count: ids.length }) })}
      />
    </View>
  );
}

export const PLACE_POUR_QUI_ECRIT = 34;

const styles = StyleSheet.create({ ligne: { position: 'absolute', left: 0, right: 0, bottom: 0 } });
