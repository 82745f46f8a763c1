import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { eachOnce } from '#/core/eachOnce';
import { useDoor } from '#/core/navigation/doors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useSonicStickerPacksInfinite } from '#/features/sonic-stickers/packQueries';
import { PackList } from '#/features/sonic-stickers/packs/kit/PackList';
import { SqueletteListePackV2 } from '#/features/sonic-stickers/packs/kit/SqueletteListePackV2';
import { isNotOffered, packsIn } from '#/features/sonic-stickers/packs/packRules';
import { SonicStickerPackCard } from '#/features/sonic-stickers/packs/SonicStickerPackCard';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useNextPage } from '#/ui/lists/useNextPage';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { TexteV2 } from '#/ui/text/TexteV2';

type MarketQuery = ReturnType<typeof useSonicStickerPacksInfinite>;

function Footer({ query, hasPacks }: { query: MarketQuery; hasPacks: boolean }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  if (query.isFetchingNextPage) {
    return (
      <ActivityIndicator
        accessibilityLabel={t('common.loading')}
        color={p.texteTertiaire}
        size="small"
        style={styles.footer}
      />
    );
  }
  if (!query.isFetchNextPageError || !hasPacks) return null;
  return (
    <View style={[styles.footer, styles.failure]}>
      <TexteV2 couleur={p.texteSecondaire} typo="meta">
        {t('sonic.packs.pageSuivanteErreur')}
      </TexteV2>
      <BoutonV2
        libelle={t('sonic.packs.retry')}
        onPress={() => void query.fetchNextPage()}
        testID="marche-page-suivante-reessayer"
        variante="texte"
      />
    </View>
  );
}

function Nothing({ query, isCommunity }: { query: MarketQuery; isCommunity: boolean }) {
  const { t } = useTranslation();
  const openMyPacks = useDoor('MyPacks', 'revisit');
  const empty = { compact: true, icone: 'musical-notes-outline', type: 'vide' } as const;
  if (isCommunity && isNotOffered(query.error))
    return <EtatV2 {...empty} titre={t('sonic.packs.communityUnavailable')} />;
  if (query.isError) {
    return (
      <EtatV2
        action={{ libelle: t('sonic.packs.retry'), onPress: () => void query.refetch() }}
        compact
        phrase={t('sonic.packs.loadErrorPhrase')}
        titre={t('sonic.packs.marketErrorTitle')}
        type="erreur"
      />
    );
  }
  if (!query.data) return <EtatV2 compact titre={t('refonteV2.boutique.packs.horsLigne')} type="horsLigne" />;
  if (!isCommunity) return <EtatV2 {...empty} titre={t('sonic.packs.emptyMarket')} />;
  return (
    <EtatV2
      {...empty}
      action={{ libelle: t('sonic.packs.createPack'), onPress: () => openMyPacks({ create: true }) }}
      titre={t('sonic.packs.communityEmpty')}
    />
  );
}

export function MarketList({ section, sort }: { section: string; sort: string }) {
  const query = useSonicStickerPacksInfinite(section, sort);
  const openPack = useDoor('SonicStickerPackDetailScreen');
  const isOnline = useIsOnline();
  const { onEndReached } = useNextPage(query);
  if (query.isPending && isOnline) return <SqueletteListePackV2 forme="rangee" nombre={6} />;

  const packs = eachOnce(query.data?.pages.flatMap(packsIn) ?? []);
  return (
    <PackList
      data={packs}
      ListEmptyComponent={<Nothing isCommunity={section === 'community'} query={query} />}
      ListFooterComponent={<Footer hasPacks={packs.length > 0} query={query} />}
      onEndReached={onEndReached}
      Row={SonicStickerPackCard}
      reload={query.refetch}
      shared={openPack}
      testID="marche-packs-liste"
    />
  );
}

const styles = StyleSheet.create({
  footer: { marginTop: ESPACES_V2.l },
  failure: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
});
