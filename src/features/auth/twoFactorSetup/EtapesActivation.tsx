import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { LigneErreur } from '#/features/auth/fields/LigneErreur';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { GardeDArrivee } from '#/ui/sheets/GardeDArrivee';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CleManuelle } from './CleManuelle';
import { CodesDeSecours } from './CodesDeSecours';
import { Embleme } from './Embleme';
import { LienVersLApplication } from './LienVersLApplication';
import { QrCode } from './QrCode';
import { SaisieSixChiffres } from './SaisieSixChiffres';
import type { Etape, EtapeNumerotee } from './setupSteps';
import { TITRES_DES_ETAPES } from './setupSteps';
import { Titre } from './Titre';
import type { Activation } from './useActivation';

const PHRASES = {
  intro: 'twoFactor.introDescription',
  scan: 'twoFactor.scanDescription',
  verification: 'twoFactor.enterCodeDescription',
  codes: 'twoFactor.backupCodesDescription',
  fin: 'twoFactor.completeDescription',
} as const satisfies Record<EtapeNumerotee, string>;

interface CadreProps {
  etape: EtapeNumerotee;
  icone?: string;
  erreur: string | null;
  /** The one way on, at the bottom of the screen. */
  suite?: { libelle: string; onPress: () => void; chargement?: boolean };
  children?: ReactNode;
}

function Cadre({ etape, icone, erreur, suite, children }: CadreProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.etape} testID={`2fa-etape-${etape}`}>
      {icone ? <Embleme icone={icone} /> : null}
      <Titre phrase={t(PHRASES[etape])} titre={t(TITRES_DES_ETAPES[etape])} />
      {children}
      <LigneErreur erreur={erreur} testID="2fa-erreur" />
      {suite ? (
        <BoutonV2
          {...suite}
          pleineLargeur
          style={styles.suite}
          taille="feuille"
          testID="2fa-suite"
          variante="principal"
        />
      ) : null}
      <GardeDArrivee page={etape} />
    </View>
  );
}

function Introduction({ commencer, enCours, erreur }: Activation) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  return (
    <Cadre
      erreur={erreur}
      etape="intro"
      icone="shield-checkmark-outline"
      suite={{ libelle: t('twoFactor.start'), onPress: commencer, chargement: enCours }}
    >
      <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
        {t('twoFactor.appNeeded')}
      </TexteV2>
    </Cadre>
  );
}

function CleAAjouter({ cle, aller, erreur }: Activation) {
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  return (
    <Cadre erreur={erreur} etape="scan" suite={{ libelle: t('common.continue'), onPress: () => aller('verification') }}>
      <View style={[styles.carte, { backgroundColor: carte }]}>
        {cle?.image ? <QrCode image={cle.image} /> : null}
        {cle?.lien ? <LienVersLApplication lien={cle.lien} /> : null}
        {cle?.secret ? <CleManuelle secret={cle.secret} /> : null}
      </View>
    </Cadre>
  );
}

function PremierCode({ code, saisir, rienAColler, enCours, erreur }: Activation) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <Cadre erreur={erreur} etape="verification">
      <SaisieSixChiffres autoFocus onChange={saisir} onRien={rienAColler} testID="2fa-code" valeur={code} />
      {erreur ? null : (
        <TexteV2 accessibilityLiveRegion="polite" couleur={enCours ? texteSecondaire : texteTertiaire} typo="meta">
          {t(enCours ? 'onboarding.otpVerifying' : 'refonteV2.securiteAide.verificationAuto')}
        </TexteV2>
      )}
    </Cadre>
  );
}

function CodesAGarder({ codesDeSecours, aller, erreur }: Activation) {
  const { t } = useTranslation();
  return (
    <Cadre erreur={erreur} etape="codes" suite={{ libelle: t('twoFactor.codesSaved'), onPress: () => aller('fin') }}>
      <CodesDeSecours codes={codesDeSecours} />
    </Cadre>
  );
}

function Fin({ quitter, erreur }: Activation) {
  const { t } = useTranslation();
  return (
    <Cadre erreur={erreur} etape="fin" icone="checkmark" suite={{ libelle: t('twoFactor.finish'), onPress: quitter }} />
  );
}

const Attente = () => <EtatV2 type="chargement" />;

export const ETAPES: Record<Etape, (activation: Activation) => ReactNode> = {
  chargement: Attente,
  intro: Introduction,
  scan: CleAAjouter,
  verification: PremierCode,
  codes: CodesAGarder,
  fin: Fin,
};

const styles = StyleSheet.create({
  etape: { flexGrow: 1, gap: ESPACES_V2.lx },
  carte: { gap: ESPACES_V2.lx, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.bloc, borderCurve: 'continuous' },
  suite: { marginTop: 'auto' },
});
