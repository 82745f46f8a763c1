import { useTranslation } from 'react-i18next';
import { FlatList, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { filet } from '#/design/tokens/colors';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { getEventThumbImage } from '#/features/events/eventFigures';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { DISMISS_ON_DRAG } from '#/ui/lists/dismissOnDrag';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { pickerChipLabel, sousTitreDeChoix } from './pickerCategories';
import { type ListeChoixProps, RECYCLAGE } from './pickerList';
import { RangeeChoixEvenementV2 } from './RangeeChoixEvenementV2';
import { RechercheV2 } from './RechercheV2';
import { useFiltreChoix } from './useFiltreChoix';

interface ListeChoixV2Props extends ListeChoixProps {
  /** Shown while there are no events. */
  erreur?: { onReessayer: () => void } | null;
}

/** Finds one event among those given. */
export function ListeChoixEvenementV2({
  evenements,
  chargement,
  erreur,
  onChoisir,
  testID,
  rechercheAutoFocus = false,
  filtre,
  mentionDe,
}: ListeChoixV2Props) {
  const { t } = useTranslation();
  const choix = useFiltreChoix(evenements, onChoisir, filtre);
  const recherche = choix.recherche.trim();

  function corps() {
    if (chargement) return <EtatV2 type="chargement" />;
    if (erreur && evenements.length === 0) {
      const action = { libelle: t('common.retry'), onPress: erreur.onReessayer };
      return <EtatV2 action={action} compact titre={t('popularEvents.error.title')} type="erreur" />;
    }
    if (choix.filtres.length === 0) {
      const titre = recherche ? t('refonte.evenements.rechercheVideTitre', { recherche }) : t('directChat.noEvents');
      return <EtatV2 compact titre={titre} type="vide" />;
    }
    return (
      <FlatList
        {...RECYCLAGE}
        data={choix.filtres}
        ItemSeparatorComponent={Separateur}
        keyboardDismissMode={DISMISS_ON_DRAG}
        renderItem={({ item }) => (
          <RangeeChoixEvenementV2
            evenement={item}
            onChoisir={choix.choisir}
            sousTitre={sousTitreDeChoix(item, t, mentionDe?.(item))}
            testID={`${testID}-rangee`}
            vignette={getEventThumbImage(item)}
          />
        )}
      />
    );
  }

  return (
    <View style={styles.liste}>
      <View style={styles.recherche}>
        <RechercheV2
          autoFocus={rechercheAutoFocus}
          onChangeText={choix.setRecherche}
          placeholder={t('directChat.searchEvent')}
          returnKeyType="search"
          value={choix.recherche}
        />
      </View>
      {choix.categories.length > 0 ? (
        <View style={styles.puces}>
          <RangeePucesV2 cibleComplete>
            <View testID={`${testID}-filtre-tous`}>
              <PuceV2
                choisie={choix.categorie === null}
                libelle={t('common.all')}
                onPress={() => choix.setCategorie(null)}
              />
            </View>
            {choix.categories.map((cle) => (
              <PuceV2
                choisie={cle === choix.categorie}
                key={cle}
                libelle={pickerChipLabel(cle, t)}
                onPress={() => choix.setCategorie(cle === choix.categorie ? null : cle)}
              />
            ))}
          </RangeePucesV2>
        </View>
      ) : null}
      {corps()}
    </View>
  );
}

export function Separateur() {
  const { filet: couleur } = useRefonteV2();
  return <View style={[styles.separateur, filet(couleur, 'haut')]} />;
}

const styles = StyleSheet.create({
  liste: { flex: 1 },
  recherche: { paddingHorizontal: MESURES_V2.marge },
  puces: { paddingVertical: ESPACES_V2.ml },
  separateur: { marginHorizontal: MESURES_V2.marge },
});
