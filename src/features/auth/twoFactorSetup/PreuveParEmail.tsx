import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useCompteARebours } from '#/core/useCompteARebours';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { SaisieSixChiffres } from './SaisieSixChiffres';
import type { Preuves } from './usePreuves';

interface Props extends Preuves {
  adresse: string | null;
  enCours: boolean;
  testID: string;
}

/** For an account without a password: six digits sent to its address. */
export function PreuveParEmail({ adresse, testID, ...preuves }: Props) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const { saisie, enCours, saisirCodeEmail, signalerRien } = preuves;
  const libelle = t('refonteV2.securiteAide.codeEmailLibelle');
  return (
    <View style={styles.bloc} testID={`${testID}-sans-mdp`}>
      <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
        {adresse
          ? t('refonteV2.securiteAide.codeEmailPhrase', { adresse })
          : t('refonteV2.securiteAide.codeEmailPhraseSansAdresse')}
      </TexteV2>
      {/* Each code that leaves starts a wait of its own. */}
      <LienDEnvoi {...preuves} key={`${saisie.ouverture} ${saisie.envois}`} testID={`${testID}-envoyer-code`} />
      <TexteV2 typo="titreCarte">{libelle}</TexteV2>
      <SaisieSixChiffres
        desactive={enCours}
        libelle={libelle}
        onChange={saisirCodeEmail}
        onRien={signalerRien}
        testID={`${testID}-code-email`}
        valeur={saisie.codeEmail}
      />
    </View>
  );
}

function LienDEnvoi({ saisie, envoiEnCours, envoyerCode, enCours, testID }: Omit<Props, 'adresse'>) {
  const { t } = useTranslation();
  const { texte, texteTertiaire } = useRefonteV2();
  const [attente] = useCompteARebours(saisie.attente);
  const inactif = envoiEnCours || attente > 0 || enCours;
  const encre = inactif ? texteTertiaire : texte;
  const encore = saisie.envois > 0 ? 'refonteV2.securiteAide.renvoyerCode' : 'refonteV2.securiteAide.recevoirCode';
  const libelle = attente > 0 ? t('refonteV2.monProfil.email.renvoyerDans', { n: attente }) : t(encore);
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityState={{ disabled: inactif, busy: envoiEnCours }}
      containerStyle={styles.lien}
      disabled={inactif}
      hitSlop={{ top: 12, bottom: 12 }}
      noScale
      onPress={envoyerCode}
      style={styles.lienCorps}
      testID={testID}
    >
      <Icon color={encre} name="mail-outline" size={18} />
      <TexteV2 couleur={encre} style={styles.chiffres} typo="corpsSerreGras">
        {libelle}
      </TexteV2>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bloc: { gap: ESPACES_V2.l, marginTop: ESPACES_V2.m },
  lien: { alignSelf: 'flex-start' },
  lienCorps: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  chiffres: { fontVariant: ['tabular-nums'] },
});
