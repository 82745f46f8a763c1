import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { ZUV_STICKERS } from '#/features/event-detail/chat/data/eventChatMessage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

type Sticker = (typeof ZUV_STICKERS)[number];

export function GrilleStickers({ onChoisir }: { onChoisir: (sticker: Sticker) => void }) {
  const p = useRefonteV2();
  return (
    <View style={[styles.grille, filet(p.filet, 'haut')]} testID="chat-stickers">
      {ZUV_STICKERS.map((sticker) => (
        <Touchable
          accessibilityLabel={sticker.emoji}
          containerStyle={styles.tiers}
          key={sticker.id}
          onPress={() => onChoisir(sticker)}
          style={styles.case}
          testID={`chat-sticker-${sticker.id}`}
        >
          <TexteV2 scalable={false} style={styles.emoji}>
            {sticker.emoji}
          </TexteV2>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grille: { flexDirection: 'row', flexWrap: 'wrap', marginTop: ESPACES_V2.m, paddingTop: ESPACES_V2.xs },
  tiers: { width: '33.333%' },
  case: { minHeight: MESURES_V2.cible, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 28, lineHeight: 36 },
});
