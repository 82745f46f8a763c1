import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import { ChampEntree } from '#/features/auth/fields/ChampEntree';
import { LigneErreur } from '#/features/auth/fields/LigneErreur';
import { estCodeSecours, normaliserSecours } from '#/features/auth/twoFactorChallenge';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import type { Verification } from './useVerificationDuDefi';

/** Twenty characters in groups, with their separators. */
const LONGUEUR_MAX = 29;

export function CodeDeSecours({ enCours, erreur, verifier }: Verification) {
  const { t } = useTranslation();
  const [texte, setTexte] = useState('');
  const valide = estCodeSecours(texte);
  const envoyer = () => {
    if (valide) verifier(normaliserSecours(texte));
  };
  return (
    <>
      <ChampEntree
        accessibilityLabel={t('auth.twoFactorBackupPlaceholder')}
        autoCapitalize="characters"
        autoComplete="off"
        autoCorrect={false}
        autoFocus
        editable={!enCours}
        maxLength={LONGUEUR_MAX}
        onChangeText={setTexte}
        onSubmitEditing={envoyer}
        placeholder={t('auth.twoFactorBackupPlaceholder')}
        returnKeyType="done"
        styleSaisie={styleTexteV2('titreSection')}
        testID="twofa-backup-input"
        value={texte}
      />
      <BoutonV2
        chargement={enCours}
        desactive={!valide}
        libelle={t('twoFactor.verify')}
        onPress={envoyer}
        pleineLargeur
        style={styles.bouton}
        taille="feuille"
        testID="twofa-backup-submit"
        variante="principal"
      />
      <LigneErreur erreur={erreur} style={styles.erreur} testID="twofa-error" />
    </>
  );
}

const styles = StyleSheet.create({
  bouton: { marginTop: ESPACES_V2.ml },
  erreur: { marginTop: ESPACES_V2.ml, marginHorizontal: ESPACES_V2.xs },
});
