import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { takeWords } from '#/core/write/unsentWords';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { QUI_GRANDIT } from '#/ui/controls/champExtensible';
import { ActionCollee } from '#/ui/sheets/ActionCollee';
import { Saisie } from '#/ui/text/Saisie';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { ligneDuKlash } from './useEnvoiKlash';

const MESSAGE_MAX = 500;

interface Props {
  wallBetId: string;
  choisis: number;
  enCours: boolean;
  /** How many chats the last sending didn't reach. */
  echecs: number;
  onEnvoyer: (message: string) => void;
}

/** The words that go with the klash, and the button. They stay after a failure. */
export function PiedDEnvoi({ wallBetId, choisis, enCours, echecs, onEnvoyer }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const enPile = useTexteTresGrand();
  const sujet = ligneDuKlash(wallBetId);
  const [message, setMessage] = useState(() => takeWords(sujet));
  const ecrire = (texte: string) => {
    setMessage(texte);
    // Refused, and then given up.
    if (texte === '') takeWords(sujet);
  };
  return (
    <ActionCollee enPile>
      {/* The toast may be held back by another failure's. */}
      {echecs > 0 ? (
        <TexteV2 accessibilityRole="alert" couleur={p.erreur} testID="partager-klash-echec" typo="meta">
          {t('wall.shareMissed', { count: echecs })}
        </TexteV2>
      ) : null}
      <View style={[styles.saisie, !enPile && styles.enLigne]}>
        <Saisie
          {...QUI_GRANDIT.props}
          accessibilityLabel={t('wall.shareMessage')}
          maxLength={MESSAGE_MAX}
          multiline
          onChangeText={ecrire}
          placeholder={t('wall.shareMessage')}
          placeholderTextColor={p.texteTertiaire}
          style={[
            styles.champ,
            !enPile && styles.large,
            QUI_GRANDIT.style,
            { color: p.texte, backgroundColor: p.carte },
          ]}
          testID="partager-klash-message"
          value={message}
        />
        <View style={styles.bouton}>
          <BoutonV2
            chargement={enCours}
            desactive={choisis === 0}
            libelle={choisis > 1 ? t('wall.shareSendTo', { n: choisis }) : t('wall.shareSend')}
            onPress={() => onEnvoyer(message)}
            taille="grand"
            testID="partager-klash-envoyer"
            variante="principal"
          />
        </View>
      </View>
    </ActionCollee>
  );
}

const { lineHeight } = TYPO_V2.corps;
const HAUTEUR = HAUTEURS_V2.boutonGrand;

const styles = StyleSheet.create({
  champ: {
    minHeight: HAUTEUR,
    maxHeight: HAUTEUR + 3 * lineHeight,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: (HAUTEUR - lineHeight) / 2,
    borderRadius: RAYONS_V2.champ,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  saisie: { gap: ESPACES_V2.m },
  enLigne: { flexDirection: 'row' },
  large: { flex: 1, minWidth: 0 },
  bouton: { alignSelf: 'flex-end' },
});
