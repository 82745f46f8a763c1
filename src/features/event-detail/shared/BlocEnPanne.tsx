import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BandeauV2 } from '#/ui/bars/BandeauV2';

interface BlocEnPanneProps {
  texte: string;
  onReessayer: () => void;
  testID: string;
}

/** Stands where a part of the page couldn't be read. */
export function BlocEnPanne({ texte, onReessayer, testID }: BlocEnPanneProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.bloc}>
      <BandeauV2
        action={{ libelle: t('common.retry'), onPress: onReessayer }}
        icone="refresh"
        testID={testID}
        texte={texte}
      />
    </View>
  );
}

const styles = StyleSheet.create({ bloc: { marginTop: ESPACES_V2.l, marginHorizontal: MESURES_V2.marge } });
