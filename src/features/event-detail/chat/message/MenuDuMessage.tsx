import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/toast';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useApresFermeture } from '#/features/betting/sheet/apresFermeture';
import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';
import { clipboard } from '#/platform/clipboard';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface MenuDuMessageProps {
  message: EventChatMessage;
  visible: boolean;
  onClose: () => void;
  onReaction: (emoji: string) => void;
  /** Left out where it can't be done. */
  onReply?: (() => void) | undefined;
  onProfil?: (() => void) | undefined;
  onDelete?: (() => void) | undefined;
}

const EMOJIS = ['🔥', '👏', '😂', '😱', '💪', '🤝'] as const;

/** What can be done with a message. */
export function MenuDuMessage(props: MenuDuMessageProps) {
  const { message, visible, onClose, onReaction, onReply, onProfil, onDelete } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  // What follows may open the keyboard, which a sheet on its way out would close again.
  const suite = useApresFermeture();
  const puis = (act: () => void) => () => {
    suite.prevoir(act);
    onClose();
  };
  const copier = puis(() => {
    void clipboard.write(message.content ?? '').then(() => toast.success(t('eventDetail.chatCopied')));
  });
  const rangees = [
    { cle: 'repondre', icone: 'arrow-undo-outline', agir: onReply && puis(onReply) },
    { cle: 'copier', icone: 'copy-outline', agir: message.type === 'TEXT' ? copier : undefined },
    { cle: 'profil', icone: 'person-outline', agir: onProfil && puis(onProfil) },
    { cle: 'supprimer', icone: 'trash-outline', agir: onDelete && puis(onDelete) },
  ] as const;
  return (
    <FeuilleV2
      apresDescente={suite.faire}
      hauteurAuto
      onClose={onClose}
      titre={message.user.username}
      visible={visible}
    >
      <View style={styles.emojis}>
        {EMOJIS.map((emoji) => (
          <Touchable
            accessibilityLabel={t('eventDetail.chatMenu.reagir', { emoji })}
            key={emoji}
            onPress={puis(() => onReaction(emoji))}
            style={[styles.emoji, { backgroundColor: p.surFeuille }]}
          >
            <TexteV2 scalable={false} style={styles.dessin}>
              {emoji}
            </TexteV2>
          </Touchable>
        ))}
      </View>
      <GroupeRangees dansFeuille style={styles.actions}>
        {rangees
          .filter(({ agir }) => agir)
          .map(({ cle, icone, agir }) => (
            <Rangee
              droite={null}
              icone={icone}
              key={cle}
              libelle={t(`eventDetail.chatMenu.${cle}`)}
              onPress={agir}
              testID={`chat-menu-${cle}`}
            />
          ))}
      </GroupeRangees>
    </FeuilleV2>
  );
}

const styles = StyleSheet.create({
  emojis: { flexDirection: 'row', justifyContent: 'space-between', marginTop: ESPACES_V2.l },
  emoji: {
    width: MESURES_V2.cible,
    height: MESURES_V2.cible,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.rond,
  },
  dessin: { fontSize: 24, lineHeight: 32 },
  actions: { marginTop: ESPACES_V2.l, marginBottom: ESPACES_V2.m },
});
