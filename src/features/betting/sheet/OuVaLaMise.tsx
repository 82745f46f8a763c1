import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Encart } from '#/features/betting/steps/blocks/Encart';

/** Whom one plays against, and the way to the whole story. */
export function OuVaLaMise({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.place}>
      <Encart lien={{ libelle: t('refonteV2.parier.potSimple.titre'), onPress }} texte={t('poolInfo.master')} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { marginTop: ESPACES_V2.lx } });
