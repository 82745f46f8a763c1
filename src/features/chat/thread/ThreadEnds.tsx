import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { formatTime } from '#/core/format/dayLabels';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { ROW_MARGIN } from './ChatRow';

interface ThreadStartProps {
  isLoadingOlder: boolean;
  hasMoreOlder: boolean;
  accentColor: string | undefined;
  onLoadOlder: () => void;
}

/** Above the oldest row. Always as high: the list doesn't make up for a header that changes. */
export function ThreadStart({ isLoadingOlder, hasMoreOlder, accentColor, onLoadOlder }: ThreadStartProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View style={styles.start}>
      {isLoadingOlder ? <ActivityIndicator color={accentColor ?? p.vertTexte} size="small" /> : null}
      {hasMoreOlder && !isLoadingOlder ? (
        <Touchable
          accessibilityLabel={t('chat.loadOlder')}
          hitSlop={8}
          onPress={onLoadOlder}
          style={[styles.pill, { backgroundColor: p.secondaire }]}
          testID="chat-plus-anciens"
        >
          <TexteV2 numberOfLines={1} typo="metaGras">
            {t('chat.loadOlder')}
          </TexteV2>
        </Touchable>
      ) : null}
    </View>
  );
}

/** Below the last message, when it is the member's and was read. */
export function ReadLine({ readAt }: { readAt: string | null | undefined }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return readAt ? (
    <TexteV2 align="right" aria-hidden couleur={texteTertiaire} style={styles.read} testID="chat-lu" typo="petit">
      {t('chat.luA', { heure: formatTime(readAt) })}
    </TexteV2>
  ) : null;
}

const styles = StyleSheet.create({
  start: { height: MESURES_V2.cible, alignItems: 'center', justifyContent: 'center' },
  pill: { height: 32, justifyContent: 'center', paddingHorizontal: ESPACES_V2.l, borderRadius: 16 },
  read: { marginTop: -ESPACES_V2.s, paddingBottom: ESPACES_V2.s, paddingHorizontal: ROW_MARGIN + ESPACES_V2.xs },
});
