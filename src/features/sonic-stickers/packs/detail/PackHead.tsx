import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSession } from '#/core/session/SessionContext';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useRatePack } from '#/features/sonic-stickers/packMutations';
import { LigneSectionPackV2 } from '#/features/sonic-stickers/packs/kit/LigneSectionPackV2';
import { PochettePackV2 } from '#/features/sonic-stickers/packs/kit/PochettePackV2';
import { EtoilesPackV2, NoteSaisiePackV2 } from '#/features/sonic-stickers/packs/kit/stars';
import { countLabel, packByline } from '#/features/sonic-stickers/packs/packLabels';
import { estHorsMarche, figureOf } from '#/features/sonic-stickers/packs/packRules';
import type { SonicStickerPack } from '#/features/sonic-stickers/sonicSticker';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

function Rating({ pack }: { pack: SonicStickerPack }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const { user } = useSession();
  const { mutate } = useRatePack();
  if (pack.creatorId === (user?.id ?? '')) return null;
  if (!pack.isDownloaded) {
    return (
      <TexteV2 couleur={texteTertiaire} typo="meta">
        {t('sonic.packs.rateHint')}
      </TexteV2>
    );
  }
  const rate = (rating: number) => mutate({ packId: pack.id, rating });
  return <NoteSaisiePackV2 maNote={pack.myRating} onNoter={rate} />;
}

/** What stands above a pack's stickers. */
export function PackHead({ pack }: { pack: SonicStickerPack }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const byline = packByline(t, pack);
  const isOffMarket = estHorsMarche(pack);
  const counts = [
    countLabel(t, 'sonic.packs.stickerCount', pack.stickerCount),
    countLabel(t, 'sonic.packs.downloadCount', pack.downloadCount),
  ];
  return (
    <View style={styles.head} testID="pack-detail-entete">
      <View style={[styles.top, !tresGrand && styles.row]} testID="pack-detail-entete-haut">
        <PochettePackV2 rayon={20} taille={96} uri={pack.coverUrl} />
        <View style={[styles.texts, !tresGrand && styles.rest]}>
          {byline ? (
            <TexteV2 couleur={p.texteSecondaire} numberOfLines={tresGrand ? 2 : 1} typo="corpsSerre">
              {byline}
            </TexteV2>
          ) : null}
          <TexteV2 couleur={p.texteTertiaire} style={styles.counts} typo="meta">
            {counts.join(' · ')}
          </TexteV2>
          <View style={styles.ratings}>
            <EtoilesPackV2 moyenne={figureOf(pack.ratingAvg)} nombre={figureOf(pack.ratingCount)} />
            <Rating pack={pack} />
          </View>
          {pack.isDownloaded || isOffMarket ? (
            <View style={styles.badges}>
              {pack.isDownloaded ? <PastilleV2 libelle={t('sonic.packs.downloadedBadge')} /> : null}
              {isOffMarket ? <PastilleV2 libelle={t('sonic.packs.unpublishedBadge')} /> : null}
            </View>
          ) : null}
        </View>
      </View>
      {pack.description ? (
        <TexteV2 couleur={p.texteSecondaire} style={styles.description}>
          {pack.description}
        </TexteV2>
      ) : null}
      <LigneSectionPackV2
        compte={String(figureOf(pack.stickerCount))}
        style={styles.section}
        titre={t('sonic.packs.stickersSection')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The grid gives this much of its margin to its cells.
  head: { paddingHorizontal: ESPACES_V2.ml / 2 },
  top: { alignItems: 'flex-start', gap: ESPACES_V2.l, marginTop: ESPACES_V2.xs },
  row: { flexDirection: 'row' },
  texts: { maxWidth: '100%' },
  rest: { flex: 1 },
  counts: { marginTop: ESPACES_V2.micro },
  ratings: { gap: ESPACES_V2.micro, marginTop: ESPACES_V2.ml },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.s, marginTop: ESPACES_V2.m },
  description: { marginTop: ESPACES_V2.lx },
  section: { marginTop: ESPACES_V2.xxl, marginBottom: ESPACES_V2.ml },
});
