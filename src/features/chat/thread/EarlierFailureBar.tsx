import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { Message } from '#/features/chat/messages/message';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  message: Message;
  onRenvoyer?: (message: Message) => void;
  onSupprimer?: (message: Message) => void;
}

const AROUND = { top: 16, bottom: 16, left: 12, right: 12 };

/** Below a failed message, in the earlier look. */
export function EarlierFailureBar({ message, onRenvoyer, onSupprimer }: Props) {
  const { t } = useTranslation();
  const { erreur } = useRefonteV2();
  const button = (label: string, onPress: Props['onRenvoyer']) =>
    onPress ? (
      <Touchable hitSlop={AROUND} noScale onPress={() => onPress(message)}>
        <TexteV2 typo="metaGras">{label}</TexteV2>
      </Touchable>
    ) : null;
  return (
    <View style={styles.bar} testID="chat-echec">
      <TexteV2 couleur={erreur} typo="meta">
        {t('chat.notSent')}
      </TexteV2>
      {button(t('chat.resend'), onRenvoyer)}
      {button(t('chat.discard'), onSupprimer)}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'flex-end', gap: 2 * ESPACES_V2.ml },
});
