import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import type { Saisie } from '#/features/auth/fields/LigneDeSaisie';
import { LigneErreur } from '#/features/auth/fields/LigneErreur';
import { clipboard } from '#/platform/clipboard';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CasesDuCode } from './CasesDuCode';
import { chiffresSaisis, codeDansLePressePapiers, LONGUEUR_CODE } from './codeDigits';
import type { Verification } from './useVerificationDuDefi';

const lirePressePapiers = () => clipboard.read().then(codeDansLePressePapiers, () => null);

/** The six digits of the authenticator app. The last one sends them. */
export function CodeDeLApplication({ enCours, erreur, setErreur, verifier }: Verification) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const [chiffres, setChiffres] = useState('');
  const champ = useRef<Saisie>(null);

  // A locked field gives its focus away: it takes it back for the next try.
  useEffect(() => {
    if (!enCours) champ.current?.focus();
  }, [enCours]);

  const saisir = (texte: string) => {
    const suite = chiffresSaisis(texte);
    setChiffres(suite);
    if (suite) setErreur(null);
    if (suite.length === LONGUEUR_CODE) verifier(suite, () => setChiffres(''));
  };

  const coller = async () => {
    if (enCours) return;
    const code = await lirePressePapiers();
    if (code) saisir(code);
    else setErreur(t('auth.twoFactorNothingToPaste'));
  };

  return (
    <>
      <CasesDuCode chiffres={chiffres} enCours={enCours} onLongPress={coller} onPress={() => champ.current?.focus()} />
      <TexteV2 couleur={p.texteTertiaire} style={styles.ligne} typo="meta">
        {t('refonteV2.securiteAide.verificationAuto')}
      </TexteV2>
      <View style={styles.etat}>
        <LigneErreur erreur={erreur} testID="twofa-error" />
        {enCours ? (
          <TexteV2 accessibilityLiveRegion="polite" couleur={p.texteSecondaire} testID="twofa-verifying" typo="meta">
            {t('onboarding.otpVerifying')}
          </TexteV2>
        ) : null}
      </View>
      <View style={styles.coller}>
        {chiffres || enCours ? null : (
          <BoutonV2
            libelle={t('auth.twoFactorPaste')}
            onPress={coller}
            pleineLargeur
            taille="grand"
            testID="twofa-paste"
          />
        )}
      </View>
      <TextInput
        accessibilityLabel={t('twoFactor.verifyTitle')}
        autoComplete="one-time-code"
        caretHidden
        editable={!enCours}
        keyboardType="number-pad"
        maxLength={LONGUEUR_CODE}
        onChangeText={saisir}
        ref={champ}
        style={styles.cache}
        testID="twofa-input"
        textContentType="oneTimeCode"
        value={chiffres}
      />
    </>
  );
}

const styles = StyleSheet.create({
  ligne: { marginTop: ESPACES_V2.ml },
  // Both keep their room while they are empty: nothing moves under the thumb.
  etat: { minHeight: TYPO_V2.meta.lineHeight, marginTop: ESPACES_V2.m },
  coller: { minHeight: HAUTEURS_V2.boutonGrand, marginTop: ESPACES_V2.lx },
  cache: { position: 'absolute', width: 1, height: 1, opacity: 0 },
});
