import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useV2Palette } from '#/design/theme/useTheme';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { EMOJIS_PARTAGE } from '#/features/sharing/captions';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { Caption } from './useCaption';

interface EmojiChoiceProps {
  caption: Caption;
  /** Round chips inside a bubble, instead of buttons across the page. */
  chips?: boolean;
}

/** The quick emojis, and the way to all the others. */
export function EmojiChoice({ caption, chips = false }: EmojiChoiceProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { accent } = useV2Palette();
  const [shape, chosenFill] = chips ? [styles.chip, accent.fill] : [styles.button, p.encre];
  return (
    <View
      accessibilityLabel={t('share.card.emojiHint')}
      role={chips ? 'group' : 'radiogroup'}
      style={[styles.row, !chips && styles.spaced]}
    >
      {EMOJIS_PARTAGE.map((emoji) => {
        const selected = emoji === caption.emoji;
        return (
          <Touchable
            accessibilityLabel={emoji}
            accessibilityRole={chips ? 'button' : 'radio'}
            accessibilityState={chips ? { selected } : { selected, checked: selected }}
            containerStyle={styles.place}
            key={emoji}
            noScale
            onPress={() => caption.toggleEmoji(emoji)}
            style={[styles.body, shape, { backgroundColor: selected ? chosenFill : p.secondaire }]}
          >
            <TexteV2 scalable={false} typo="titreFeuille">
              {emoji}
            </TexteV2>
          </Touchable>
        );
      })}
      <Touchable
        accessibilityLabel={t('share.card.emojiPlus')}
        containerStyle={styles.place}
        noScale
        onPress={caption.openPicker}
        style={[styles.body, shape, { backgroundColor: p.secondaire }]}
        testID="partage-emoji-plus"
      >
        <Icon color={p.texte} name="add" size={20} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  spaced: { gap: ESPACES_V2.s },
  place: { flex: 1 },
  body: { alignItems: 'center', justifyContent: 'center' },
  button: { height: HAUTEURS_V2.bouton, borderRadius: RAYONS_V2.bouton, borderCurve: 'continuous' },
  chip: { width: 36, height: 36, alignSelf: 'center', marginVertical: ESPACES_V2.s, borderRadius: RAYONS_V2.rond },
});
