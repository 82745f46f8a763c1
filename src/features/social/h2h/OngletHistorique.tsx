import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { localeDesDates } from '#/core/format/relativeDates';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { useHorlogeInfosConv } from '#/ui/pages/useHorlogeInfosConv';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { DuelRangee, type DuelRangeeProps } from './DuelRangee';
import type { H2HDuel } from './headToHead';
import { LoadFailure } from './LoadFailure';
import { useDuelHistory } from './useDuelHistory';

const keyOf = ({ id }: H2HDuel) => id;

type Shared = Omit<DuelRangeeProps, 'duel' | 'premier'> & { firstId: string | undefined };

const Row = memo(({ item, shared: { firstId, ...row } }: RowProps<H2HDuel, Shared>) => (
  <DuelRangee {...row} duel={item} premier={item.id === firstId} />
));

export function OngletHistorique({ friendId, pseudoAmi }: { friendId: string; pseudoAmi: string }) {
  const { t, i18n } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const maintenant = useHorlogeInfosConv();
  const { duels, hasFailed, isComing, retry, loadMore } = useDuelHistory(friendId);

  if (duels.length === 0) {
    if (hasFailed) return <LoadFailure onRetry={retry} />;
    if (isComing) return <EtatV2 type="chargement" />;
    return <EtatV2 icone="sword" phrase={t('h2h.noMatchesHint')} titre={t('h2h.noMatches')} type="vide" />;
  }
  const footer = hasFailed ? (
    <BoutonV2 libelle={t('common.retry')} onPress={retry} testID="face-a-face-suite-reessayer" />
  ) : (
    <View testID="face-a-face-suite-chargement">
      <SqueletteV2 hauteur={56} />
    </View>
  );
  return (
    <LongList
      contentContainerStyle={{ paddingTop: ESPACES_V2.m, paddingBottom: bottom + ESPACES_V2.xxl }}
      data={duels}
      keyOf={keyOf}
      ListFooterComponent={hasFailed || isComing ? <View style={styles.footer}>{footer}</View> : null}
      onEndReached={loadMore}
      Row={Row}
      shared={{ pseudoAmi, maintenant, locale: localeDesDates(i18n.language), firstId: duels[0]?.id }}
      tabIndex={0}
      testID="face-a-face-historique"
    />
  );
}

const styles = StyleSheet.create({ footer: { padding: MESURES_V2.marge } });
