import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { useDebounce as useValeurPosee } from '#/core/useDebounce';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useSearchUsers } from '#/features/social/friends/friendQueries';
import { assainirSaisie } from '#/features/wall/searchState';
import { useWallFlags } from '#/features/wall/wallFlags';
import { TexteV2 } from '#/ui/text/TexteV2';
import { RangeeCompte } from './rows/accountRows';
import { RangeeChercher, RangeeHashtag } from './rows/suggestionRows';
import { hashtagsCorrespondants } from './trends';
import { useColonne } from './useColonne';
import { usePortes } from './usePortes';
import { useTrendingHashtags } from './useTrendingHashtags';

const PAUSE_MS = 300;
const COMPTES = 4;
const HASHTAGS = 3;

/** While the member types. */
export function Suggestions({ saisie, onPoser }: { saisie: string; onPoser: (texte: string) => void }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const { canRead } = useWallFlags();
  const colonne = useColonne();
  const portes = usePortes();
  const requete = assainirSaisie(saisie).trim();
  const { data: comptes = [] } = useSearchUsers(useValeurPosee(requete, PAUSE_MS));
  const hashtags = hashtagsCorrespondants(useTrendingHashtags(), saisie, HASHTAGS);
  return (
    <ScrollView {...colonne} testID="wall-search-saisie">
      <RangeeChercher onValider={() => onPoser(saisie)} requete={requete} />
      {comptes.slice(0, COMPTES).map((compte) => (
        <RangeeCompte compte={compte} key={compte.id} onPress={() => portes.compte(compte)} suit />
      ))}
      {hashtags.map((tag) => (
        <RangeeHashtag key={tag} onPress={portes.hashtag} suit tag={tag} />
      ))}
      <TexteV2 couleur={texteTertiaire} style={styles.aide} typo="meta">
        {t(canRead ? 'refonteV2.listesMur.aideOnglets' : 'refonteV2.listesMur.aideOngletsSansKlashs')}
      </TexteV2>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ aide: { marginTop: ESPACES_V2.l } });
