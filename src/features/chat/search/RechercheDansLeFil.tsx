import type { TFunction } from 'i18next';
import { memo, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type ElementDeRecherche, filtrerResultats } from '#/core/format/matching';
import { localeDesDates } from '#/core/format/relativeDates';
import { useDebounce } from '#/core/useDebounce';
import { useDeferredForList } from '#/core/useDeferredForList';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DISMISS_ON_DRAG } from '#/ui/lists/dismissOnDrag';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { useAnnonceIOS } from '#/ui/motion/useAnnonceIOS';
import { CountLine } from '#/ui/pages/InfoPage';
import { useHorlogeInfosConv } from '#/ui/pages/useHorlogeInfosConv';
import { EtatV2, type EtatV2Props } from '#/ui/sheets/EtatV2';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { ChampDeRecherche } from './ChampDeRecherche';
import { ResultatDeRecherche, type ResultProps } from './ResultatDeRecherche';
import { type OlderPages, useOlderPages } from './useOlderPages';

const ANNOUNCE_AFTER_MS = 700;
/** Other matches are put above the rest: the list must not hold on to the row that was first. */
const FROM_THE_TOP = { disabled: true };

interface Props {
  elements: readonly ElementDeRecherche[];
  /** How many messages are loaded, with those that have nothing to search. */
  lus: number;
  placeholder: string;
  erreur: { titre: string; phrase: string };
  enPanne: boolean;
  enChargement: boolean;
  onReessayer: () => void;
  plusAnciens: OlderPages;
  onResultat: (messageId: string) => void;
  auteurVisible?: boolean;
  testIDChamp: string;
}

type Shared = Omit<ResultProps, 'element' | 'premier'> & { firstId: string | undefined };

const Row = memo(function Row({ item, shared: { firstId, ...shared } }: RowProps<ElementDeRecherche, Shared>) {
  return <ResultatDeRecherche {...shared} element={item} premier={item.id === firstId} />;
});

const keyOf = ({ id }: ElementDeRecherche) => id;

/** What stands in place of the list, if anything does. */
function stateOf(
  panel: Props,
  requete: string,
  count: number,
  searchOlder: () => void,
  t: TFunction,
): EtatV2Props | null {
  const { reste, enCours } = panel.plusAnciens;
  if (panel.enPanne)
    return { type: 'erreur', ...panel.erreur, action: { libelle: t('common.retry'), onPress: panel.onReessayer } };
  if (panel.enChargement || (requete && count === 0 && reste && enCours)) return { type: 'chargement' };
  if (count > 0) return null;
  const action = reste ? { libelle: t('rechercheFil.searchOlder'), onPress: searchOlder } : undefined;
  if (!requete)
    return { type: 'vide', titre: t('rechercheFil.emptyTitle'), phrase: t('rechercheFil.emptyHint'), action };
  const phrase = reste ? t('rechercheFil.noResultsLoadedHint', { total: panel.lus }) : t('rechercheFil.noResultsHint');
  return { type: 'vide', titre: t('rechercheFil.noResults'), phrase, action };
}

function countText({ lus, plusAnciens }: Props, requete: string, count: number, t: TFunction) {
  if (!requete) return t('rechercheFil.recentTitle');
  return plusAnciens.reste
    ? t('rechercheFil.resultsCountPartial', { count, total: lus })
    : t('rechercheFil.resultsCount', { count });
}

/** Searches the messages that a chat has loaded, and loads older ones when nothing is found. */
export function RechercheDansLeFil(panel: Props) {
  const { elements, plusAnciens, auteurVisible = false, onResultat } = panel;
  const { t, i18n } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [typed, setTyped] = useState('');
  const requete = useDeferredForList(typed).trim();
  const results = useMemo(() => filtrerResultats(elements, requete), [elements, requete]);
  const searchOlder = useOlderPages(plusAnciens, requete !== '' && results.length === 0, panel.lus);
  const maintenant = useHorlogeInfosConv();
  const locale = localeDesDates(i18n.language);
  const firstId = results[0]?.id;
  const shared = useMemo(
    () => ({ requete, auteurVisible, maintenant, locale, onPress: onResultat, firstId }),
    [requete, auteurVisible, maintenant, locale, onResultat, firstId],
  );

  const state = stateOf(panel, requete, results.length, searchOlder, t);
  const count = countText(panel, requete, results.length, t);
  const news = state ? (state.titre ?? t('rechercheFil.searchingOlder')) : count;
  useAnnonceIOS(useDebounce(requete && !panel.enPanne && !panel.enChargement ? news : null, ANNOUNCE_AFTER_MS));

  const footer =
    requete && plusAnciens.reste ? (
      <View style={styles.footer}>
        <BoutonV2
          chargement={plusAnciens.enCours}
          libelle={t('rechercheFil.searchOlder')}
          onPress={searchOlder}
          pleineLargeur
          taille="grand"
          testID="recherche-plus-loin"
          variante="neutre"
        />
      </View>
    ) : null;

  return (
    <KeyboardSafeView>
      <ChampDeRecherche onTexte={setTyped} placeholder={panel.placeholder} testID={panel.testIDChamp} valeur={typed} />
      {state ? (
        <EtatV2 {...state} compact />
      ) : (
        <>
          <CountLine testID="recherche-compte">{count}</CountLine>
          <LongList
            contentContainerStyle={{ paddingBottom: bottom + ESPACES_V2.xl }}
            data={results}
            keyboardDismissMode={DISMISS_ON_DRAG}
            keyOf={keyOf}
            ListFooterComponent={footer}
            maintainVisibleContentPosition={FROM_THE_TOP}
            Row={Row}
            shared={shared}
            testID="recherche-liste"
          />
        </>
      )}
    </KeyboardSafeView>
  );
}

const styles = StyleSheet.create({ footer: { padding: MESURES_V2.marge } });
