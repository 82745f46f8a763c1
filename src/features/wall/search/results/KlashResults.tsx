import { memo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { KlashDuFil } from '#/features/feed/cards/betting/KlashDuFil';
import type { KlashHandlers } from '#/features/feed/screen/FeedRow';
import { useKlashHandlers } from '#/features/feed/screen/useKlashHandlers';
import { WallFilterSheet } from '#/features/wall/filters/WallFilterSheet';
import {
  compterFiltresActifs,
  reinitialiser,
  sansEcheancePassee,
  type WallFilter,
} from '#/features/wall/filters/wallFilter';
import type { Klash } from '#/features/wall/klash';
import { useColonne } from '#/features/wall/search/useColonne';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { NextPageFooter } from '#/ui/lists/NextPageFooter';
import type { PoigneeDeSheet } from '#/ui/sheets/Sheet';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { SansResultat } from './SansResultat';
import { useKlashsTrouves } from './useKlashsTrouves';

const Row = memo(function Row({ item, shared }: RowProps<Klash, KlashHandlers & { maintenant: number }>) {
  return <KlashDuFil {...shared} klash={item} />;
});

const EcartKlashs = () => <View style={styles.ecart} />;
const keyOf = ({ id }: Klash) => id;
/** Another sort must show its first klash, not follow the one that was on top. */
const EN_PLACE = { disabled: true };

interface Props {
  terme: string;
  filtres: WallFilter;
  onFiltres: (filtres: WallFilter) => void;
}

export function KlashResults({ terme, filtres, onFiltres }: Props) {
  const { t } = useTranslation();
  const colonne = useColonne();
  const maintenant = useMaintenantMinute(useAuPremierPlan());
  const { handlers, sheets } = useKlashHandlers();
  const { klashs, next, enPanne, enCours, reessayer } = useKlashsTrouves(terme, filtres);
  const feuille = useRef<PoigneeDeSheet>(null);
  const actifs = compterFiltresActifs(sansEcheancePassee(filtres, maintenant));
  return (
    <EchelleOrdinaire>
      <LongList
        {...colonne}
        data={klashs}
        ItemSeparatorComponent={EcartKlashs}
        keyOf={keyOf}
        ListEmptyComponent={
          <SansResultat
            enCours={enCours}
            enPanne={enPanne}
            onEffacerFiltres={actifs > 0 ? () => onFiltres(reinitialiser()) : undefined}
            onglet="klashs"
            onReessayer={reessayer}
            terme={terme}
          />
        }
        ListFooterComponent={klashs.length > 0 ? <NextPageFooter next={next} /> : null}
        ListHeaderComponent={
          <View style={styles.filtres}>
            <PuceV2
              choisie={actifs > 0}
              compte={actifs || undefined}
              libelle={t('wall.filters')}
              onPress={() => feuille.current?.expand()}
              ouvre
              testID="wall-search-filtres"
            />
          </View>
        }
        maintainVisibleContentPosition={EN_PLACE}
        onEndReached={klashs.length > 0 ? next.onEndReached : undefined}
        onEndReachedThreshold={0.5}
        Row={Row}
        shared={{ ...handlers, maintenant }}
        testID="wall-search-klashs"
      />
      <WallFilterSheet
        filters={filtres}
        onChange={onFiltres}
        onClose={() => feuille.current?.close()}
        sheetRef={feuille}
      />
      {sheets}
    </EchelleOrdinaire>
  );
}

const styles = StyleSheet.create({
  filtres: { flexDirection: 'row', paddingVertical: ESPACES_V2.ml },
  ecart: { height: ESPACES_V2.l },
});
