import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { reinitialiser } from '#/features/wall/filters/wallFilter';
import { assainirSaisie, etatDeRecherche, ONGLETS_RECHERCHE, RECHERCHE_MIN } from '#/features/wall/searchState';
import { useWallFlags } from '#/features/wall/wallFlags';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { OngletsV2 } from '#/ui/controls/OngletsV2';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { EchelleEtendue } from '#/ui/text/textScale';
import { AccountResults } from './results/AccountResults';
import { KlashResults } from './results/KlashResults';
import { PostResults } from './results/PostResults';
import { SearchAtRest } from './SearchAtRest';
import { Suggestions } from './Suggestions';
import { useHistorique } from './useHistorique';

/** Posts, klashs and accounts by one text. */
export function WallSearchScreen({ navigation }: NativeStackScreenProps<Routes, 'WallSearchScreen'>) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const { canRead } = useWallFlags();
  const historique = useHistorique();
  const champ = useRef<TextInputInstance>(null);
  const [saisie, setSaisie] = useState('');
  const [terme, setTerme] = useState('');
  const [choisi, setOnglet] = useState('klashs');
  const [filtres, setFiltres] = useState(reinitialiser);

  const etat = etatDeRecherche(saisie, terme);
  const onglets = ONGLETS_RECHERCHE.filter((cle) => canRead || cle !== 'klashs');
  const onglet = onglets.find((cle) => cle === choisi) ?? 'posts';

  function poser(texte: string) {
    const propre = assainirSaisie(texte).trim();
    if (propre.length < RECHERCHE_MIN) return;
    setSaisie((avant) => (avant.trim() === propre ? avant : propre));
    setTerme(propre);
    historique.ajouter(propre);
    champ.current?.blur();
  }

  const resultats = {
    posts: <PostResults onVoirComptes={() => setOnglet('comptes')} terme={terme} />,
    klashs: <KlashResults filtres={filtres} onFiltres={setFiltres} terme={terme} />,
    comptes: <AccountResults terme={terme} />,
  };

  return (
    <EchelleEtendue>
      <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="wall-search">
        <View style={styles.entete}>
          <BoutonEntete
            icone="chevron-back"
            libelle={t('common.back')}
            onPress={navigation.goBack}
            testID="wall-search-retour"
          />
          <ChampRechercheV2
            autoFocus
            champRef={champ}
            indice={t(canRead ? 'wallSearch.placeholder' : 'wallSearch.placeholderSansKlashs')}
            onSoumettre={() => poser(saisie)}
            onTexte={setSaisie}
            testID="wall-search-champ"
            testIDEffacer="wall-search-effacer"
            valeur={saisie}
          />
        </View>
        <KeyboardSafeView>
          {etat === 'repos' ? <SearchAtRest historique={historique} onPoser={poser} /> : null}
          {etat === 'saisie' ? <Suggestions onPoser={poser} saisie={saisie} /> : null}
          {etat === 'resultats' ? (
            <View style={styles.resultats}>
              <OngletsV2
                actif={onglet}
                onChange={setOnglet}
                onglets={onglets.map((cle) => ({ cle, libelle: t(`wallSearch.onglet.${cle}`) }))}
              />
              {resultats[onglet]}
            </View>
          ) : null}
        </KeyboardSafeView>
      </View>
    </EchelleEtendue>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  entete: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MESURES_V2.entete,
    paddingLeft: ESPACES_V2.micro,
    paddingRight: MESURES_V2.marge,
  },
  resultats: { flex: 1, paddingTop: ESPACES_V2.xs },
});
