import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface ReactionsProps {
  reactions: EventChatMessage['reactions'];
  mine: boolean;
  onPress: (emoji: string) => void;
}

/** What others feel about a message; a touch joins them, or leaves. */
export function Reactions({ reactions, mine, onPress }: ReactionsProps) {
  const p = useRefonteV2();
  return (
    <View style={[styles.rangee, mine && styles.aDroite]}>
      {reactions.map(({ emoji, count }) => (
        <Touchable
          accessibilityLabel={`${emoji} ${formatNombre(count)}`}
          hitSlop={AUTOUR}
          key={emoji}
          onPress={() => onPress(emoji)}
          style={[styles.pastille, { backgroundColor: p.secondaire }]}
          testID={`chat-reaction-${emoji}`}
        >
          <TexteV2 typo="petit">{emoji}</TexteV2>
          <TexteV2 couleur={p.texteSecondaire} typo="petitGras">
            {formatNombre(count)}
          </TexteV2>
        </Touchable>
      ))}
    </View>
  );
}

const AUTOUR = { top: 13, bottom: 13, left: 4, right: 4 };

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.xs, marginTop: ESPACES_V2.xs },
  aDroite: { justifyContent: 'flex-end' },
  pastille: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    minHeight: 24,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.rond,
  },
});
