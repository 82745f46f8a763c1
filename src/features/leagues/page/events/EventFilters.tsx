import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { pickerChipLabel } from '#/features/events/pickers/pickerCategories';
import { ChipStrip } from '#/features/leagues/page/kit/ChipStrip';
import { PuceLigue } from '#/features/leagues/page/kit/PuceLigue';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { ALL_CATEGORIES, type useEventFilters } from './useEventFilters';

export function EventFilters({ filters }: { filters: ReturnType<typeof useEventFilters> }) {
  const { t } = useTranslation();
  const { categories, category, chooseCategory, search, setSearch } = filters;
  return (
    <View style={styles.filters}>
      <ChipStrip>
        <PuceLigue
          accessibilityLabel={t('refonteV2.ligue.rechercherEvenement')}
          choisie={search !== null}
          icone="search"
          onPress={() => setSearch(search === null ? '' : null)}
          testID="ligue-rechercher"
        />
        {categories.map((key) => (
          <PuceLigue
            choisie={key === category}
            key={key}
            libelle={key === ALL_CATEGORIES ? t('groups.categoryAll') : pickerChipLabel(key, t)}
            onPress={() => chooseCategory(key)}
          />
        ))}
      </ChipStrip>
      {search === null ? null : (
        <ChampV2
          accessibilityLabel={t('refonteV2.ligue.rechercherEvenement')}
          autoCorrect={false}
          autoFocus
          onChangeText={setSearch}
          placeholder={t('groups.searchEventPlaceholder')}
          returnKeyType="search"
          style={styles.field}
          testID="ligue-recherche-evenement"
          value={search}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  filters: { gap: ESPACES_V2.xs, marginBottom: ESPACES_V2.m },
  field: { marginHorizontal: MESURES_V2.marge, marginBottom: ESPACES_V2.xs },
});
