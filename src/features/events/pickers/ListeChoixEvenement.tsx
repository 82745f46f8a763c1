import { useTranslation } from 'react-i18next';
import { ActivityIndicator, FlatList, ScrollView, TextInput, View } from 'react-native';
import { useColors, useIsDark, useObsidienne } from '#/design/theme/useTheme';
import { getEventThumbImage } from '#/features/events/eventFigures';
import { Icon } from '#/ui/icon/Icon';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';
import { pickerChipLabel, sousTitreDeChoix } from './pickerCategories';
import { type ListeChoixProps, RECYCLAGE } from './pickerList';
import { creerStyles, RECHERCHE } from './pickerStyles';
import { RangeeChoixEvenement } from './RangeeChoixEvenement';
import { useFiltreChoix } from './useFiltreChoix';

/** Finds one event among those given. */
export function ListeChoixEvenement({
  evenements,
  chargement,
  onChoisir,
  testID,
  rechercheAutoFocus = false,
  filtre,
  mentionDe,
}: ListeChoixProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const isDark = useIsDark();
  const styles = creerStyles(colors, isDark);
  const choix = useFiltreChoix(evenements, onChoisir, filtre);
  return (
    <View style={styles.liste}>
      <View style={styles.recherche}>
        <Icon color={colors.text.tertiary} name="search-outline" size={RECHERCHE.icone} />
        <TextInput
          accessibilityLabel={t('directChat.searchEvent')}
          autoCorrect={false}
          autoFocus={rechercheAutoFocus}
          onChangeText={choix.setRecherche}
          placeholder={t('directChat.searchEvent')}
          placeholderTextColor={colors.text.tertiary}
          returnKeyType="search"
          style={styles.champ}
          value={choix.recherche}
        />
      </View>
      {choix.categories.length > 0 ? (
        <ScrollView
          contentContainerStyle={styles.puces}
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          style={styles.rail}
        >
          <Puce
            choisie={choix.categorie === null}
            libelle={t('common.all')}
            onPress={() => choix.setCategorie(null)}
            testID={`${testID}-filtre-tous`}
          />
          {choix.categories.map((cle) => (
            <Puce
              choisie={cle === choix.categorie}
              key={cle}
              libelle={pickerChipLabel(cle, t)}
              onPress={() => choix.setCategorie(cle === choix.categorie ? null : cle)}
            />
          ))}
        </ScrollView>
      ) : null}
      {chargement ? (
        <View style={styles.etat}>
          <ActivityIndicator color={colors.role.accentFill} size="small" />
        </View>
      ) : choix.filtres.length === 0 ? (
        <View style={styles.etat}>
          <Icon color={colors.text.tertiary} name="calendar-days-outline" size={32} />
          <Text variant="caption">{t('directChat.noEvents')}</Text>
        </View>
      ) : (
        <FlatList
          {...RECYCLAGE}
          contentContainerStyle={styles.rangees}
          data={choix.filtres}
          extraData={isDark}
          renderItem={({ item }) => (
            <RangeeChoixEvenement
              evenement={item}
              onChoisir={choix.choisir}
              retrait={RECHERCHE.retrait}
              sousTitre={sousTitreDeChoix(item, t, mentionDe?.(item))}
              testID={`${testID}-rangee`}
              vignette={getEventThumbImage(item)}
            />
          )}
        />
      )}
    </View>
  );
}

interface PuceProps {
  libelle: string;
  choisie: boolean;
  onPress: () => void;
  testID?: string;
}

function Puce({ libelle, choisie, onPress, testID }: PuceProps) {
  const colors = useColors();
  const { v2 } = useObsidienne();
  const styles = creerStyles(colors, useIsDark());
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityState={{ selected: choisie }}
      hitSlop={{ top: 9, bottom: 9 }}
      onPress={onPress}
      style={[styles.puce, choisie && styles.puceChoisie]}
      testID={testID}
    >
      <Text color={choisie ? v2.accent.onFill : colors.text.secondary} variant="labelSmall">
        {libelle}
      </Text>
    </Touchable>
  );
}
