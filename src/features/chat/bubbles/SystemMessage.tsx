import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useTheme } from '#/design/theme/useTheme';
import { bodyItalicFont } from '#/design/tokens/fonts';
import { MESURES_V2 } from '#/design/tokens/layout';
import type { Message } from '#/features/chat/messages/message';
import { Text } from '#/ui/text/Text';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useConversationV2 } from './ConversationV2';
import { parseSystemContent } from './systemContent';

interface SystemMessageProps {
  message: Pick<Message, 'content'>;
  currentUserId?: string | null;
}

/** Tells between two messages what happened in a league. */
export const SystemMessage = memo(function SystemMessage({ message, currentUserId }: SystemMessageProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { colors, isDark } = useTheme();
  const text = parseSystemContent(message.content, t, currentUserId);
  return useConversationV2() ? (
    <TexteV2 align="center" couleur={p.texteTertiaire} style={styles.ligneV2} testID="ligne-systeme" typo="meta">
      {text}
    </TexteV2>
  ) : (
    <Text
      align="center"
      color={colors.text.disabled}
      style={[styles.ligne, { fontFamily: bodyItalicFont(isDark) }]}
      variant="caption"
    >
      {text}
    </Text>
  );
});

const styles = StyleSheet.create({
  ligne: { paddingVertical: 8 },
  ligneV2: { paddingVertical: 8, paddingHorizontal: MESURES_V2.marge },
});
