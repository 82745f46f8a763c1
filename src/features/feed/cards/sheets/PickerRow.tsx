import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { getOptimizedAvatarUrl } from '#/design/images/cdnVariants';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { styleEmojiDeVignette } from '#/features/leagues/emojiTile';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { PickerTarget } from './pickerTargets';

const SIDE = 40;

function Picture({
  memberId,
  name,
  avatarUrl,
  avatarBlurhash,
  fallbackChar,
  fallbackEmoji,
}: Omit<PickerTarget, 'key'>) {
  const { secondaire } = useRefonteV2();
  if (memberId) return <AvatarR identifiant={memberId} photoUrl={avatarUrl} pseudo={name} taille={SIDE} />;
  if (avatarUrl) {
    return (
      <OptimizedImage
        blurhash={avatarBlurhash ?? SANS_FLOU}
        borderRadius={RAYONS_V2.vignette}
        size={SIDE}
        uri={getOptimizedAvatarUrl(avatarUrl, SIDE)}
      />
    );
  }
  return (
    <View style={[styles.tile, !fallbackEmoji && { backgroundColor: secondaire }]}>
      <TexteV2 scalable={!fallbackEmoji} style={fallbackEmoji && styleEmojiDeVignette(SIDE)} typo="titreCarte">
        {fallbackChar}
      </TexteV2>
    </View>
  );
}

interface Props {
  target: PickerTarget;
  sending: boolean;
  /** Absent while something is being sent. */
  onPress?: () => void;
}

export function PickerRow({ target: { key, ...target }, sending, onPress }: Props) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <Appui eteint={!onPress} libelle={target.name} onPress={onPress} style={styles.row} testID={`destinataire-${key}`}>
      <Picture {...target} />
      <TexteV2 numberOfLines={1} style={styles.name} typo="titreCarte">
        {target.name}
      </TexteV2>
      {sending ? (
        <ActivityIndicator color={texteTertiaire} size="small" />
      ) : (
        <Icon color={texteTertiaire} name="send" size={20} />
      )}
    </Appui>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEURS_V2.rangee,
    paddingHorizontal: ESPACES_V2.xs,
  },
  tile: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.vignette },
  name: { flex: 1 },
});
