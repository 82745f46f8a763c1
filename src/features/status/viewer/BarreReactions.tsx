import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { REACTIONS_RAPIDES } from '#/core/messages/reactionSets';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';
import { Icon } from '#/ui/icon/Icon';
import { EMOJI_FACE } from '#/ui/text/emojiFace';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';

export const EmojiDeStatut = ({ emoji, taille }: { emoji: string; taille: number }) => (
  <Text scalable={false} style={[EMOJI_FACE, { fontSize: taille, lineHeight: taille + 6 }]}>
    {emoji}
  </Text>
);

interface BarreReactionsProps {
  mienne: string | undefined;
  onReagir: (emoji: string) => void;
  onPlus: () => void;
}

export function BarreReactions({ mienne, onReagir, onPlus }: BarreReactionsProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View style={[styles.barre, { backgroundColor: p.surFeuille }]} testID="statut-reactions">
      {REACTIONS_RAPIDES.map((emoji, place) => (
        <Touchable
          accessibilityLabel={t('status.viewer.reactWith', { emoji })}
          accessibilityRole="button"
          accessibilityState={{ selected: emoji === mienne }}
          flat
          key={emoji}
          onPress={() => onReagir(emoji)}
          style={[styles.bouton, emoji === mienne && { backgroundColor: p.piste }]}
          testID={`statut-reaction-${place}`}
        >
          <EmojiDeStatut emoji={emoji} taille={26} />
        </Touchable>
      ))}
      <Touchable
        accessibilityLabel={t('status.viewer.moreEmojis')}
        accessibilityRole="button"
        flat
        onPress={onPlus}
        style={styles.bouton}
        testID="statut-reaction-plus"
      >
        <Icon color={p.texte} name="add" size={20} />
      </Touchable>
    </View>
  );
}

const { reactions, bouton, sousCarte } = GEOMETRIE_STATUT;

const styles = StyleSheet.create({
  barre: {
    minHeight: reactions,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: MESURES_V2.marge,
    marginBottom: sousCarte,
    paddingHorizontal: ESPACES_V2.xs,
    borderRadius: RAYONS_V2.rond,
  },
  bouton: {
    width: bouton,
    height: bouton,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.rond,
  },
});
