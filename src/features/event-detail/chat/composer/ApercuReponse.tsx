import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface ApercuReponseProps {
  message: EventChatMessage;
  onAnnuler: () => void;
}

/** Whom the member is about to answer. */
export function ApercuReponse({ message: { user, content }, onAnnuler }: ApercuReponseProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View style={[styles.apercu, { backgroundColor: p.carte }]} testID="chat-reponse">
      <Icon color={p.texteSecondaire} name="arrow-undo" size={16} />
      <View style={styles.textes}>
        <TexteV2 numberOfLines={1} typo="metaGras">
          {t('eventDetail.chatReplyTo', { pseudo: user.username })}
        </TexteV2>
        <TexteV2 couleur={p.texteTertiaire} numberOfLines={1} typo="meta">
          {content}
        </TexteV2>
      </View>
      <Touchable
        accessibilityLabel={t('eventDetail.chatReplyCancel')}
        noScale
        onPress={() => onAnnuler()}
        style={styles.fermer}
        testID="chat-reponse-annuler"
      >
        <Icon color={p.texteTertiaire} name="close" size={18} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  apercu: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.cible - 4,
    marginBottom: ESPACES_V2.m,
    paddingLeft: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.champ,
    borderCurve: 'continuous',
  },
  textes: { flex: 1, paddingVertical: ESPACES_V2.s },
  fermer: { width: MESURES_V2.cible, height: MESURES_V2.cible - 4, alignItems: 'center', justifyContent: 'center' },
});
