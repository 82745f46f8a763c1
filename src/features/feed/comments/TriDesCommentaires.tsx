import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { PuceV2 } from '#/ui/controls/PuceV2';
import type { CommentSource } from './commentSource';

export function TriDesCommentaires({ sort, setSort }: Pick<CommentSource, 'sort' | 'setSort'>) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <PuceV2
        choisie={sort === 'recent'}
        libelle={t('refonteV2.publication.triRecents')}
        onPress={() => setSort('recent')}
        testID="commentaires-tri-recents"
      />
      <PuceV2
        choisie={sort === 'top'}
        libelle={t('refonteV2.publication.triPopulaires')}
        onPress={() => setSort('top')}
        testID="commentaires-tri-populaires"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge, paddingVertical: ESPACES_V2.m },
});
