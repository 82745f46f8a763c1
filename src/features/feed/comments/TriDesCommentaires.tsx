import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { CommentSource } from './commentSource';

const marge = (MESURES_V2.cible - HAUTEURS_V2.puce) / 2;

function PuceTri({
  libelle,
  choisie,
  onPress,
  testID,
}: {
  libelle: string;
  choisie: boolean;
  onPress: () => void;
  testID: string;
}) {
  const p = useRefonteV2();
  return (
    <Appui
      choisi={choisie}
      hitSlop={{ top: marge, bottom: marge }}
      libelle={libelle}
      onPress={onPress}
      style={[styles.chip, choisie && { backgroundColor: p.encre }]}
      testID={testID}
    >
      <TexteV2 couleur={choisie ? p.surEncre : p.texteSecondaire} typo={choisie ? 'puceChoisie' : 'puce'}>
        {libelle}
      </TexteV2>
    </Appui>
  );
}

export function TriDesCommentaires({ sort, setSort }: Pick<CommentSource, 'sort' | 'setSort'>) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <PuceTri
        choisie={sort === 'recent'}
        libelle={t('refonteV2.publication.triRecents')}
        onPress={() => setSort('recent')}
        testID="commentaires-tri-recents"
      />
      <PuceTri
        choisie={sort === 'top'}
        libelle={t('refonteV2.publication.triPopulaires')}
        onPress={() => setSort('top')}
        testID="commentaires-tri-populaires"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge, paddingVertical: marge },
  chip: {
    justifyContent: 'center',
    minHeight: HAUTEURS_V2.puce,
    borderRadius: HAUTEURS_V2.puce / 2,
    paddingHorizontal: COMPOSANTS_V2.puce.rembourrage,
  },
});
