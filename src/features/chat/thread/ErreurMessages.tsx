import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { EtatV2 } from '#/ui/sheets/EtatV2';

export const ErreurMessages = memo(function ErreurMessages({ onReessayer }: { onReessayer: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.middle} testID="conversation-erreur">
      <EtatV2
        action={{ libelle: t('common.retry'), onPress: onReessayer }}
        compact
        phrase={t('refonteV2.conversation.erreurMessages')}
        titre={t('states.errorTitle')}
        type="erreur"
      />
    </View>
  );
});

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
