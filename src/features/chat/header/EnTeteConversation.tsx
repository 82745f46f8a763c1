import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useAgrandissement } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface EnTeteConversationProps {
  nom: string;
  identifiant: string;
  avatarUrl?: string | null;
  enLigne?: boolean | null;
  /** The line under the name. */
  presence?: string | null;
  onRetour: () => void;
  onProfil?: () => void;
  onAppeler?: () => void;
  onDefier?: () => void;
}

/** Beside the name and the word on the button. */
const TAKEN = 230;
/** Of a letter, on average: how wide a text is, is known only once it is drawn. */
const LETTER = { button: 8.6, presence: 6.5 };

/** Whether the line under the name isn't cut by the word on the button. */
export const laisseLaPresence = (width: number, label: string, presence: string | null | undefined) =>
  (presence?.length ?? 0) * LETTER.presence <= width - TAKEN - label.length * LETTER.button;

/** The top bar of a chat between two members. */
export const EnTeteConversation = memo(function EnTeteConversation({
  nom,
  identifiant,
  avatarUrl,
  enLigne,
  presence,
  onRetour,
  onProfil,
  onAppeler,
  onDefier,
}: EnTeteConversationProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const defier = t('refonte.conversation.defier');
  // In large letters the word on the button would leave no room for the name.
  const isCramped = useAgrandissement() > 1.1 || !laisseLaPresence(width, defier, presence);
  const annonce = onProfil ? t('conversationSettings.openA11y', { username: nom }) : nom;

  return (
    <View style={{ backgroundColor: p.page, paddingTop: top }} testID="conversation-entete">
      <View style={styles.rangee}>
        <Touchable
          accessibilityLabel={t('common.back')}
          onPress={onRetour}
          style={styles.bouton}
          testID="conversation-retour"
        >
          <Icon color={p.texte} name="chevron-back" size={22} />
        </Touchable>
        <Touchable
          accessibilityLabel={presence ? `${annonce}, ${presence}` : annonce}
          containerStyle={styles.libre}
          disabled={!onProfil}
          noScale
          onPress={onProfil}
          style={styles.profil}
          testID="conversation-profil"
        >
          <View>
            <AvatarR
              identifiant={identifiant}
              initialeMin={TAILLE_MIN_V2}
              photoUrl={avatarUrl}
              pseudo={nom}
              taille={38}
            />
            <View
              style={[styles.anneau, { backgroundColor: p.page }]}
              testID={enLigne ? 'conversation-presence-en-ligne' : 'conversation-presence-hors-ligne'}
            >
              <View style={[styles.point, { backgroundColor: enLigne ? p.vertTexte : p.desactive }]} />
            </View>
          </View>
          <View style={styles.libre}>
            <TexteV2 numberOfLines={1} typo="titreCarte">
              {nom}
            </TexteV2>
            {presence ? (
              <TexteV2 couleur={p.texteSecondaire} numberOfLines={1} testID="conversation-sous-titre" typo="meta">
                {presence}
              </TexteV2>
            ) : null}
          </View>
        </Touchable>
        {onAppeler ? (
          <Touchable
            accessibilityLabel={t('refonte.conversation.appeler', { nom })}
            onPress={onAppeler}
            style={styles.bouton}
            testID="conversation-appeler"
          >
            <Icon color={p.texte} name="call-outline" size={21} />
          </Touchable>
        ) : null}
        {onDefier && isCramped ? (
          <Touchable
            accessibilityLabel={t('refonte.conversation.defierA11y', { nom })}
            onPress={onDefier}
            style={styles.bouton}
            testID="conversation-defier"
          >
            <Icon color={p.texte} name="flash" size={21} />
          </Touchable>
        ) : null}
        {onDefier && !isCramped ? (
          <BoutonV2
            accessibilityLabel={t('refonte.conversation.defierA11y', { nom })}
            icone="flash"
            libelle={defier}
            onPress={onDefier}
            taille="grand"
            testID="conversation-defier"
          />
        ) : null}
      </View>
    </View>
  );
});

const { entete, boutonEntete, marge, cible } = MESURES_V2;

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', minHeight: entete, paddingLeft: 2, paddingRight: marge },
  bouton: { width: boutonEntete, height: boutonEntete, alignItems: 'center', justifyContent: 'center' },
  libre: { flex: 1, minWidth: 0 },
  profil: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, minHeight: cible },
  anneau: { position: 'absolute', right: -3.5, bottom: -3.5, padding: 2.5, borderRadius: RAYONS_V2.rond },
  point: { width: 12, height: 12, borderRadius: RAYONS_V2.rond },
});
