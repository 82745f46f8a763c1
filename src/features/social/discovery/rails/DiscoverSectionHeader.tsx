import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { EnTeteSectionV2 } from '#/ui/text/EnTeteSectionV2';

const BETWEEN_RAILS = MESURES_V2.sectionsDenses + ESPACES_V2.xs;

interface Props {
  title: string;
  onViewAll?: () => void;
  lien?: string;
  haut?: number;
  testID?: string;
}

export const DiscoverSectionHeader = memo(function DiscoverSectionHeader({
  title,
  onViewAll,
  lien,
  haut = BETWEEN_RAILS,
  testID,
}: Props) {
  const { t } = useTranslation();
  const words = lien ?? t('discover.viewAll');
  return (
    <View style={styles.margins}>
      <EnTeteSectionV2
        haut={haut}
        lien={words}
        lienA11y={`${words} · ${title}`}
        onLien={onViewAll}
        testID={testID}
        titre={title}
      />
    </View>
  );
});

const styles = StyleSheet.create({ margins: { paddingHorizontal: MESURES_V2.marge, paddingBottom: ESPACES_V2.ml } });
