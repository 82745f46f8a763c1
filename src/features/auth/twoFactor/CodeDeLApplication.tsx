import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import { CasesDuCode } from '#/features/auth/fields/CasesDuCode';
import { ChampDuCode } from '#/features/auth/fields/ChampDuCode';
import { chiffresSaisis, LONGUEUR_CODE, lireCodeCopie } from '#/features/auth/fields/codeDigits';
import { LigneErreur } from '#/features/auth/fields/LigneErreur';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { showKeyboard } from '#/ui/controls/showKeyboard';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { Verification } from './useVerificationDuDefi';

/** The six digits of the authenticator app. The last one sends them. */
export function CodeDeLApplication({ enCours, erreur, setErreur, verifier }: Verification) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const [chiffres, setChiffres] = useState('');
  const champ = useRef<TextInputInstance>(null);

  // A locked field gives its focus away: it takes it back for the next try.
  useEffect(() => {
    if (!enCours) showKeyboard(champ.current);
  }, [enCours]);

  const saisir = (texte: string) => {
    const suite = chiffresSaisis(texte);
    setChiffres(suite);
    if (suite) setErreur(null);
    if (suite.length === LONGUEUR_CODE) verifier(suite, () => setChiffres(''));
  };

  const coller = async () => {
    if (enCours) return;
    const code = await lireCodeCopie();
    if (code) saisir(code);
    else setErreur(t('auth.twoFactorNothingToPaste'));
  };

  return (
    <>
      <CasesDuCode
        accessibilityLabel={t('auth.twoFactorCellsA11y', { count: chiffres.length, total: LONGUEUR_CODE })}
        chiffres={chiffres}
        occupe={enCours}
        onLongPress={coller}
        onPress={() => showKeyboard(champ.current)}
        testID="twofa-cells"
      />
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
      <ChampDuCode
        accessibilityLabel={t('twoFactor.verifyTitle')}
        editable={!enCours}
        onChangeText={saisir}
        ref={champ}
        testID="twofa-input"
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
});
