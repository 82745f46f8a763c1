import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Opener } from '#/core/navigation/doors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { SonicStickerPack } from '#/features/sonic-stickers/sonicSticker';
import { Icon } from '#/ui/icon/Icon';
import type { RowProps } from '#/ui/lists/LongList';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { PochettePackV2 } from './kit/PochettePackV2';
import { PACK_SHAPES } from './kit/SqueletteListePackV2';
import { countLabel, noteDuPack, packByline } from './packLabels';
import { figureOf } from './packRules';

type OpenPack = Opener<'SonicStickerPackDetailScreen'>;

const { padding, cover, radius } = PACK_SHAPES.rangee;

/** A pack of the market or of the member's downloads. It leads to the pack's page. */
export const SonicStickerPackCard = memo(function SonicStickerPackCard({
  item: pack,
  shared: open,
}: RowProps<SonicStickerPack, OpenPack>) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const isLarge = useTexteTresGrand();
  const lines = isLarge ? 3 : 1;
  const { id, name, isDownloaded } = pack;
  const average = figureOf(pack.ratingAvg);
  const about = [packByline(t, pack), countLabel(t, 'sonic.packs.stickerCount', pack.stickerCount)]
    .filter(Boolean)
    .join(' · ');
  const downloads = countLabel(t, 'sonic.packs.downloadCount', pack.downloadCount);
  const spoken = [
    name,
    about,
    average > 0 && t('sonic.packs.noteSurCinq', { n: noteDuPack(average) }),
    downloads,
    isDownloaded && t('sonic.packs.downloadedBadge'),
  ];
  return (
    <Touchable
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      flat
      onPress={() => open?.({ packId: id, name })}
      scale="subtle"
      style={[styles.card, !isLarge && styles.row, { backgroundColor: p.carte }]}
      testID={`pack-${id}`}
    >
      <PochettePackV2 rayon={radius} taille={cover} uri={pack.coverUrl} />
      <View style={[styles.texts, !isLarge && styles.rest]}>
        <TexteV2 numberOfLines={lines} typo="titreCarte">
          {name}
        </TexteV2>
        <TexteV2 couleur={p.texteSecondaire} numberOfLines={lines} typo="meta">
          {about}
        </TexteV2>
        <View style={styles.figures}>
          {average > 0 ? <Icon active color={p.texteTertiaire} name="star" size={12} /> : null}
          <TexteV2 couleur={p.texteTertiaire} numberOfLines={lines} style={styles.shrinks} typo="meta">
            {average > 0 ? `${noteDuPack(average)} · ${downloads}` : downloads}
          </TexteV2>
        </View>
      </View>
      <View style={isLarge && styles.corner}>
        <Icon
          active={isDownloaded}
          color={isDownloaded ? p.vertTexte : p.texteTertiaire}
          name={isDownloaded ? 'checkmark-circle' : 'chevron-forward'}
          size={18}
        />
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  card: {
    gap: ESPACES_V2.ml,
    padding,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { gap: ESPACES_V2.micro },
  rest: { flex: 1 },
  // The largest words need the whole width.
  corner: { position: 'absolute', top: padding, right: padding },
  figures: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs },
  shrinks: { flexShrink: 1 },
});
