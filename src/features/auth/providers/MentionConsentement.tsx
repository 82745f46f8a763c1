import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { toast } from '#/core/toast';
import { darkColors } from '#/design/palette/classic';
import { fs } from '#/design/tokens/typeScale';
import { fontFamily } from '#/design/tokens/typography';
import { chargerVersionsPresentees, URL_CGU, URL_CONFIDENTIALITE } from '#/features/auth/legalVersions';
import { useOuvrirLien } from '#/ui/links/useOuvrirLien';
import { fendrePhrase, marque } from '#/ui/text/markedSentence';
import { Text } from '#/ui/text/Text';

interface Props {
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** By going on, the member accepts the terms and the privacy policy; showing this is what makes it true. */
export function MentionConsentement({ style, testID = 'mention-consentement' }: Props) {
  const { t } = useTranslation();
  useEffect(() => {
    chargerVersionsPresentees();
  }, []);
  const cgu = t('auth.terms');
  const phrase = t('onboarding.emailSignupLegal', { terms: marque(cgu), privacy: marque(t('auth.privacyPolicy')) });
  return (
    <Text style={[styles.mention, style]} testID={testID} variant="inherit">
      {fendrePhrase(phrase).map(({ texte, valeur }) =>
        valeur ? <LienLegal estCgu={texte === cgu} key={texte} libelle={texte} /> : texte,
      )}
    </Text>
  );
}

export default MentionConsentement;

/** The sentence may name them in any order: each link is known by its text. */
function LienLegal({ estCgu, libelle }: { estCgu: boolean; libelle: string }) {
  const { t } = useTranslation();
  const { ouvrirDansLeNavigateur } = useOuvrirLien();
  const [tenu, setTenu] = useState(false);
  const adresse = estCgu ? URL_CGU : URL_CONFIDENTIALITE;
  const ouvrir = () =>
    ouvrirDansLeNavigateur(adresse).catch(() =>
      toast.outcome({
        type: 'error',
        message: t('legal.published.openErrorAdresse', { adresse: adresse.replace(/^https?:\/\//, '') }),
      }),
    );
  return (
    <Text
      accessibilityRole="link"
      onPress={ouvrir}
      onPressIn={() => setTenu(true)}
      onPressOut={() => setTenu(false)}
      style={[styles.lien, tenu && styles.tenu]}
      testID={estCgu ? 'mention-lien-cgu' : 'mention-lien-confidentialite'}
    >
      {libelle}
    </Text>
  );
}

const styles = StyleSheet.create({
  mention: {
    fontFamily: fontFamily.regular,
    fontSize: fs(12),
    lineHeight: 17,
    textAlign: 'center',
    color: darkColors.text.muted,
  },
  lien: { fontFamily: fontFamily.medium, textDecorationLine: 'underline' },
  tenu: { opacity: 0.7 },
});
