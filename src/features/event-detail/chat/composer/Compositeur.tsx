import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { envoiParEntree } from '#/features/chat/composer/envoiParEntree';
import { ReplyPreview } from '#/features/chat/composer/ReplyPreview';
import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';
import type { OptionsDEnvoi } from '#/features/event-detail/chat/data/useEventChat';
import { QUI_GRANDIT } from '#/ui/controls/champExtensible';
import { GARDE_LE_FOCUS } from '#/ui/controls/gardeLeFocus';
import { showKeyboard } from '#/ui/controls/showKeyboard';
import { Icon } from '#/ui/icon/Icon';
import { Saisie } from '#/ui/text/Saisie';
import { Touchable } from '#/ui/touch/Touchable';
import { GrilleStickers } from './GrilleStickers';
import { useFrappe } from './useFrappe';

interface CompositeurProps {
  reponse: EventChatMessage | null;
  currentUserId: string | undefined;
  onReponse: (message: EventChatMessage | null) => void;
  /** Answers whether it was taken: what is too long stays in the field. */
  onEnvoyer: (texte: string, options: OptionsDEnvoi) => boolean;
  /** Tells the others whether the member is writing. */
  onFrappe: (ecrit: boolean) => void;
  /** The keyboard is up, and takes its room. */
  onFocus: (actif: boolean) => void;
}

/** Where the member writes. */
export function Compositeur({ reponse, currentUserId, onReponse, onEnvoyer, onFrappe, onFocus }: CompositeurProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const champ = useRef<TextInputInstance>(null);
  const [texte, setTexte] = useState('');
  const [stickers, setStickers] = useState(false);
  const frapper = useFrappe(onFrappe);
  const pret = texte.trim() !== '';
  useEffect(() => {
    if (reponse) showKeyboard(champ.current);
  }, [reponse]);

  const partir = (contenu: string, options: OptionsDEnvoi = {}) => {
    if (!onEnvoyer(contenu, { ...options, replyToId: reponse?.id })) return false;
    onReponse(null);
    frapper('');
    return true;
  };
  const envoyer = () => {
    if (pret && partir(texte)) setTexte('');
  };
  const ecrire = (suite: string) => {
    setTexte(suite);
    frapper(suite);
  };
  return (
    <>
      {reponse ? (
        <ReplyPreview
          isSelf={reponse.user.id === currentUserId}
          message={{ ...reponse, senderUsername: reponse.user.username }}
          onClose={() => onReponse(null)}
        />
      ) : null}
      <View style={styles.zone}>
        <View style={styles.rangee}>
          <Touchable
            accessibilityLabel={t('eventDetail.chatStickers')}
            accessibilityState={{ expanded: stickers }}
            hitSlop={AUTOUR}
            onPress={() => setStickers(!stickers)}
            style={[styles.rond, stickers && { backgroundColor: p.secondaire }]}
            testID="chat-stickers-bouton"
          >
            <Icon color={p.texteSecondaire} name="happy-outline" size={24} />
          </Touchable>
          <Saisie
            {...QUI_GRANDIT.props}
            {...envoiParEntree(envoyer)}
            accessibilityLabel={t('eventDetail.chatPlaceholder')}
            multiline
            onBlur={() => onFocus(false)}
            onChangeText={ecrire}
            onFocus={() => {
              setStickers(false);
              onFocus(true);
            }}
            placeholder={t('eventDetail.chatPlaceholder')}
            placeholderTextColor={p.texteTertiaire}
            ref={champ}
            style={[styles.champ, QUI_GRANDIT.style, { color: p.texte, backgroundColor: p.carte }]}
            testID="chat-champ"
            value={texte}
          />
          <View {...GARDE_LE_FOCUS}>
            <Touchable
              accessibilityLabel={t('eventDetail.chatSend')}
              accessibilityState={{ disabled: !pret }}
              disabled={!pret}
              hitSlop={AUTOUR}
              onPress={envoyer}
              style={[styles.envoi, { backgroundColor: pret ? p.vert : p.secondaire }]}
              testID="chat-envoyer"
            >
              <Icon color={pret ? p.surVert : p.desactive} name="arrow-up" size={20} />
            </Touchable>
          </View>
        </View>
        {stickers ? (
          <GrilleStickers onChoisir={({ id, emoji }) => partir(emoji, { type: 'STICKER', stickerId: id })} />
        ) : null}
      </View>
    </>
  );
}

const ROND = 40;
const AUTOUR = (MESURES_V2.cible - ROND) / 2;

const styles = StyleSheet.create({
  zone: { paddingHorizontal: MESURES_V2.marge, paddingVertical: ESPACES_V2.m },
  rangee: { flexDirection: 'row', alignItems: 'flex-end', gap: ESPACES_V2.m },
  rond: { width: ROND, height: ROND, borderRadius: ROND / 2, alignItems: 'center', justifyContent: 'center' },
  champ: {
    flex: 1,
    minHeight: ROND,
    maxHeight: 100,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: 9,
    borderRadius: ROND / 2,
    outlineWidth: 0,
    outlineStyle: 'solid',
    textAlignVertical: 'center',
  },
  envoi: { width: 52, height: ROND, borderRadius: RAYONS_V2.rond, alignItems: 'center', justifyContent: 'center' },
});
