import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import { ChampEntree } from '#/features/auth/fields/ChampEntree';
import { saisieEmail } from '#/features/auth/fields/emailAddress';
import { LigneErreur } from '#/features/auth/fields/LigneErreur';
import { useIncompleteAddress } from '#/features/auth/fields/useIncompleteAddress';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { ChampsNouveauMotDePasse } from './ChampsNouveauMotDePasse';
import { LONGUEUR_CODE_REINITIALISATION } from './resetCode';
import type { Reinitialisation } from './useReinitialisation';

/** A code may be typed with up to three separators. */
const LONGUEUR_SAISIE = LONGUEUR_CODE_REINITIALISATION + 3;

function Phrase({ texte }: { texte: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteSecondaire} style={styles.phrase}>
      {texte}
    </TexteV2>
  );
}

function Note({ texte, testID }: { texte: string; testID?: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteTertiaire} style={styles.note} testID={testID} typo="meta">
      {texte}
    </TexteV2>
  );
}

const Erreur = (lignes: Pick<ComponentProps<typeof LigneErreur>, 'erreur' | 'conseil'>) => (
  <LigneErreur {...lignes} style={styles.erreur} testID="mdp-oublie-erreur" />
);

export function EtapeEmail({ texteEmail, saisir, envoyerCode, enCours, erreur }: Reinitialisation) {
  const { t } = useTranslation();
  const incomplete = useIncompleteAddress(texteEmail);
  return (
    <>
      <Phrase texte={t('refonteV2.entree.oublieIntro')} />
      <ChampEntree
        {...saisieEmail}
        editable={!enCours}
        libelle={t('refonteV2.entree.email')}
        onChangeText={(email) => saisir({ email })}
        onSubmitEditing={envoyerCode}
        placeholder={t('onboarding.emailSignupPlaceholder')}
        returnKeyType="send"
        testID="mdp-oublie-email"
        value={texteEmail}
      />
      <Erreur conseil={incomplete} erreur={erreur} />
    </>
  );
}

interface LienProps {
  libelle: string;
  onPress: () => void;
  disabled?: boolean;
  testID: string;
}

const Lien = ({ libelle, ...appui }: LienProps) => (
  <Touchable {...appui} accessibilityLabel={libelle} noScale style={styles.lien}>
    <TexteV2 typo="corpsSerreFort">{libelle}</TexteV2>
  </Touchable>
);

export function EtapeCode(route: Reinitialisation) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const { email, code, attente, enCours, erreur } = route;
  return (
    <>
      <Phrase texte={t('refonteV2.entree.oublieCodeIntro', { email })} />
      <ChampEntree
        autoCapitalize="characters"
        autoComplete="one-time-code"
        autoCorrect={false}
        libelle={t('refonteV2.entree.oublieCodeLibelle')}
        maxLength={LONGUEUR_SAISIE}
        onChangeText={(saisi) => route.saisir({ code: saisi })}
        onSubmitEditing={route.continuer}
        returnKeyType="next"
        styleSaisie={styleTexteV2('titreSection')}
        testID="mdp-oublie-code"
        textContentType="oneTimeCode"
        value={code}
      />
      <Erreur erreur={erreur} />
      <View style={styles.liens}>
        {attente > 0 ? (
          <View style={styles.lien}>
            <TexteV2 couleur={texteTertiaire} style={styles.attente} testID="mdp-oublie-attente" typo="corpsSerre">
              {t('refonteV2.entree.oublieRenvoyerDans', { secondes: attente })}
            </TexteV2>
          </View>
        ) : (
          <Lien
            disabled={enCours}
            libelle={t('refonteV2.entree.oublieRenvoyer')}
            onPress={route.envoyerCode}
            testID="mdp-oublie-renvoyer"
          />
        )}
        <Lien
          libelle={t('refonteV2.entree.oublieChangerEmail')}
          onPress={route.changerAdresse}
          testID="mdp-oublie-changer-adresse"
        />
      </View>
    </>
  );
}

export function EtapeMotDePasse({ nouveau, confirmation, saisir, enCours, erreur }: Reinitialisation) {
  const { t } = useTranslation();
  return (
    <>
      <ChampsNouveauMotDePasse
        editable={!enCours}
        onChange={saisir}
        premier
        testIDs={{ nouveau: 'mdp-oublie-nouveau', confirmation: 'mdp-oublie-confirmation' }}
        valeur={{ nouveau, confirmation }}
      />
      <Erreur erreur={erreur} />
      <Note texte={t('refonteV2.securiteAide.mdpNote')} />
      <Note texte={t('refonteV2.entree.oublieDeuxFacteurs')} testID="mdp-oublie-deux-facteurs" />
    </>
  );
}

export function EtapeFinie() {
  const { t } = useTranslation();
  return (
    <View testID="mdp-oublie-fini">
      <TexteV2 accessibilityRole="header" style={styles.fini} typo="titreEntree">
        {t('settings.passwordMenu.doneTitle')}
      </TexteV2>
      <Phrase texte={t('settings.passwordMenu.doneBody')} />
    </View>
  );
}

const styles = StyleSheet.create({
  phrase: { marginTop: ESPACES_V2.m, marginBottom: ESPACES_V2.l, marginHorizontal: ESPACES_V2.xs },
  note: { marginTop: ESPACES_V2.ml, marginHorizontal: ESPACES_V2.xs },
  erreur: { marginTop: ESPACES_V2.m, marginHorizontal: ESPACES_V2.xs },
  liens: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: ESPACES_V2.s,
    marginHorizontal: ESPACES_V2.xs,
  },
  lien: { minHeight: MESURES_V2.cible, justifyContent: 'center' },
  attente: { fontVariant: ['tabular-nums'] },
  fini: { marginTop: ESPACES_V2.xl, marginHorizontal: ESPACES_V2.xs },
});
