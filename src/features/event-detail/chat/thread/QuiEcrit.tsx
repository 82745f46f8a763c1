import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';
import { LoadingDots } from '#/ui/legacy/LoadingDots';
import { TexteV2 } from '#/ui/text/TexteV2';

interface QuiEcritProps {
  ids: readonly string[];
  /** Where names are found. */
  messages: readonly EventChatMessage[];
}

/** Somebody is about to speak. It stands over the end of the thread, which leaves it room. */
export function QuiEcrit({ ids, messages }: QuiEcritProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  if (ids.length === 0) return null;
  const pseudo = ids.length === 1 ? messages.findLast(({ user }) => user.id === ids[0])?.user.username : undefined;
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[styles.pastille, { backgroundColor: p.carte }]}
      testID="chat-qui-ecrit"
    >
      <LoadingDots color={p.texteSecondaire} size="small" />
      <TexteV2 couleur={p.texteSecondaire} typo="petit">
        {pseudo ? t('eventDetail.chatTypingNamed', { pseudo }) : t('eventDetail.chatTyping', { count: ids.length })}
      </TexteV2>
    </View>
  );
}

export const PLACE_POUR_QUI_ECRIT = 34;

const styles = StyleSheet.create({
  pastille: {
    position: 'absolute',
    left: MESURES_V2.marge,
    bottom: ESPACES_V2.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: 26,
    paddingHorizontal: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.rond,
  },
});
