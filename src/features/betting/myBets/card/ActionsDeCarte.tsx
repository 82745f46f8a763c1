import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';

interface ActionsDeCarteProps {
  onDefier?: (() => void) | undefined;
  onContester?: (() => void) | undefined;
}

/** What can be done about a bet from the list. */
export function ActionsDeCarte({ onDefier, onContester }: ActionsDeCarteProps) {
  const { t } = useTranslation();
  if (!onDefier && !onContester) return null;
  return (
    <View style={styles.actions}>
      {onDefier ? <BoutonV2 libelle={t('refonteV2.mesParis.carte.defier')} onPress={onDefier} taille="petit" /> : null}
      {onContester ? (
        <BoutonV2
          accessibilityLabel={t('dispute.title')}
          libelle={t('refonteV2.mesParis.carte.contester')}
          onPress={onContester}
          taille="petit"
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.m, paddingHorizontal: 12, paddingBottom: 12 },
});
