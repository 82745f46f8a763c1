import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { CornerBadge } from '#/features/sonic-stickers/packs/kit/CornerBadge';
import { stickerLength } from '#/features/sonic-stickers/packs/packLabels';
import type { SonicSticker } from '#/features/sonic-stickers/sonicSticker';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface StickerProps {
  sticker: SonicSticker;
  editable: boolean;
  onPress: (stickerId: string) => void;
}

/** A sticker of the member's that isn't in the pack: a tap adds it. */
export const TuileAutreSticker = memo(function TuileAutreSticker({ sticker, editable, onPress }: StickerProps) {
  const { carte } = useRefonteV2();
  const { id, name, thumbnailUrl } = sticker;
  return (
    <Touchable
      accessibilityLabel={name}
      accessibilityState={{ disabled: !editable }}
      containerStyle={styles.cell}
      disabled={!editable}
      onPress={() => onPress(id)}
      style={[styles.tile, { backgroundColor: carte }]}
      testID={`pack-autre-${id}`}
    >
      <OptimizedImage
        borderRadius={RAYONS_V2.vignette}
        contentFit="contain"
        recyclingKey={id}
        size={48}
        uri={thumbnailUrl}
      />
      {editable ? <CornerBadge sign="add" /> : null}
    </Touchable>
  );
});

export const PackedSticker = memo(function PackedSticker({
  sticker,
  editable,
  onPress,
  isFirst,
}: StickerProps & { isFirst: boolean }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { id, name, thumbnailUrl } = sticker;
  return (
    <View style={[styles.row, !isFirst && filet(p.filet, 'haut')]}>
      <View style={[styles.well, { backgroundColor: p.tuile }]}>
        <OptimizedImage
          borderRadius={ESPACES_V2.s}
          contentFit="contain"
          recyclingKey={id}
          size={28}
          uri={thumbnailUrl}
        />
      </View>
      <TexteV2 numberOfLines={1} style={styles.name} typo="corpsFort">
        {name}
      </TexteV2>
      <TexteV2 couleur={p.texteTertiaire} typo="meta">
        {stickerLength(sticker)}
      </TexteV2>
      <Touchable
        accessibilityLabel={`${t('sonic.packs.remove')}, ${name}`}
        accessibilityState={{ disabled: !editable }}
        disabled={!editable}
        flat
        noScale
        onPress={() => onPress(id)}
        style={[styles.remove, !editable && styles.dimmed]}
        testID={`editeur-retirer-${id}`}
      >
        <Icon color={p.texteSecondaire} name="close" size={16} weight="bold" />
      </Touchable>
    </View>
  );
});

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  cell: { padding: ESPACES_V2.xs },
  tile: { ...centred, aspectRatio: 1, borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEURS_V2.rangee,
    paddingLeft: ESPACES_V2.ml,
  },
  well: { ...centred, width: 40, height: 40, borderRadius: RAYONS_V2.vignette },
  name: { flex: 1 },
  remove: { ...centred, width: MESURES_V2.boutonEntete, height: MESURES_V2.boutonEntete, marginLeft: -ESPACES_V2.m },
  dimmed: { opacity: 0.5 },
});
