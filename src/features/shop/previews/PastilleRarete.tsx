import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { rareteDe } from '#/features/shop/shopVocabulary';
import { TexteV2 } from '#/ui/text/TexteV2';
import { encreRarete } from './rarity';

export function PastilleRarete({
  rarete: servie,
  surObsidienne = false,
}: {
  rarete: unknown;
  surObsidienne?: boolean;
}) {
  const { t } = useTranslation();
  const rarete = rareteDe(servie);
  const { encre, fond } = encreRarete(rarete, useRefonteV2(), surObsidienne);
  return (
    <View style={[styles.pastille, { backgroundColor: fond }]} testID={`boutique-rarete-${rarete}`}>
      <View style={[styles.point, { backgroundColor: encre }]} />
      <TexteV2 couleur={encre} numberOfLines={1} typo="metaGras">
        {t(`refonte.boutique.rarete.${rarete}`)}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  pastille: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    minHeight: 22,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.rond,
  },
  point: { width: 6, height: 6, borderRadius: 3 },
});
