import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { AFFICHAGES } from '#/features/wall/filters/wallFilter';
import { BandeauFilV2 } from '#/ui/bars/BandeauFilV2';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import type { Bandeau } from './etatDuFil';
import { PiluleNouveautes } from './PiluleNouveautes';
import type { FeedFilters } from './useFeedFilters';

interface Props {
  top: number;
  filters: FeedFilters;
  bandeau: Bandeau | null;
  isRetrying: boolean;
  onRetry: () => void;
  onFilters: () => void;
  /** What waits above the rows. */
  news: string | null;
  onNews: () => void;
}

/** Above the rows, and clear of the chrome: what the feed shows, and what it couldn't get. */
export function FeedHeader({ top, filters, bandeau, isRetrying, onRetry, onFilters, news, onNews }: Props) {
  const { t } = useTranslation();
  const isOffline = bandeau === 'horsLigne';
  // What is shown has its own chips.
  const narrowed = filters.count - Number(filters.affichage !== 'tout');
  return (
    <View style={{ paddingTop: top }}>
      {filters.murOuvert ? (
        <View style={styles.chips} testID="fil-affichages">
          <RangeePucesV2 cibleComplete>
            {news ? <PiluleNouveautes isChip libelle={news} onPress={onNews} /> : null}
            {AFFICHAGES.map(({ valeur, cle }) => (
              <PuceV2
                choisie={filters.affichage === valeur}
                key={valeur}
                libelle={t(cle)}
                onPress={() => filters.onAffichage(valeur)}
              />
            ))}
            <PuceV2
              choisie={narrowed > 0}
              compte={narrowed || undefined}
              libelle={t('wall.filters')}
              onPress={onFilters}
              ouvre
              testID="fil-filtres"
            />
          </RangeePucesV2>
        </View>
      ) : null}
      {bandeau ? (
        <BandeauFilV2
          action={isOffline ? undefined : { libelle: t('common.retry'), onPress: onRetry, enCours: isRetrying }}
          icone={isOffline ? undefined : 'alert-circle-outline'}
          inset
          texte={t(`feed.banner.${bandeau}`)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ chips: { paddingTop: ESPACES_V2.ml, paddingBottom: ESPACES_V2.xs } });
