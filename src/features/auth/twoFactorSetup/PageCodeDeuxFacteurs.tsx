import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { ChampSecretV2 } from '#/features/auth/fields/ChampSecretV2';
import { LigneErreur } from '#/features/auth/fields/LigneErreur';
import { BoutonV2, type BoutonV2Props } from '#/ui/button/BoutonV2';
import { useAnnonceIOS } from '#/ui/motion/useAnnonceIOS';
import { PagePleineV2 } from '#/ui/sheets/PagePleineV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { PreuveParEmail } from './PreuveParEmail';
import { SaisieSixChiffres } from './SaisieSixChiffres';
import { type DemandeDePreuves, usePreuves } from './usePreuves';

export interface PageCodeDeuxFacteursProps extends DemandeDePreuves {
  titre: string;
  libelleConfirmer: string;
  varianteConfirmer: NonNullable<BoutonV2Props['variante']>;
  adresse?: string | null;
  erreur?: string | null | undefined;
  onClose: () => void;
  testID?: string;
}

/** Collects the two proofs that a change to the second factor asks for. Its owner sends them. */
export function PageCodeDeuxFacteurs({
  titre,
  libelleConfirmer,
  varianteConfirmer,
  adresse = null,
  erreur,
  onClose,
  testID = 'page-code-2fa',
  ...demande
}: PageCodeDeuxFacteursProps) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const { visible, sansMotDePasse, enCours } = demande;
  const preuves = usePreuves(demande);
  const { saisie, prete, valider } = preuves;
  const erreurMontree = saisie.erreur ?? erreur ?? null;
  useAnnonceIOS(visible ? erreurMontree : null);
  const libelleDuCode = t('refonteV2.securiteAide.codeDeTonApp');

  return (
    <PagePleineV2
      defilant
      libelleFermeture={t('common.close')}
      onClose={onClose}
      pied={
        <BoutonV2
          chargement={enCours}
          desactive={!prete && !enCours}
          libelle={libelleConfirmer}
          onPress={valider}
          part={1}
          taille="feuille"
          testID={`${testID}-confirmer`}
          variante={varianteConfirmer}
        />
      }
      testID={testID}
      titre={titre}
      visible={visible}
    >
      {sansMotDePasse ? (
        <PreuveParEmail {...preuves} adresse={adresse} enCours={enCours} testID={testID} />
      ) : (
        <ChampSecretV2
          autoComplete="current-password"
          autoFocus={visible}
          editable={!enCours}
          libelle={t('twoFactor.passwordPlaceholder')}
          onChange={preuves.saisirMotDePasse}
          premier
          testID={`${testID}-mot-de-passe`}
          textContentType="password"
          valeur={saisie.motDePasse}
        />
      )}
      <View style={styles.code}>
        <TexteV2 typo="titreCarte">{libelleDuCode}</TexteV2>
        <TexteV2 couleur={texteSecondaire} style={styles.phrase} typo="corpsSerre">
          {t('twoFactor.enterCodeDescription')}
        </TexteV2>
        <SaisieSixChiffres
          desactive={enCours}
          {...(sansMotDePasse && { libelle: libelleDuCode })}
          onChange={preuves.saisirCode}
          onRien={preuves.signalerRien}
          testID={`${testID}-chiffres`}
          valeur={saisie.code}
        />
        {saisie.rienAColler ? (
          <TexteV2 accessibilityLiveRegion="polite" couleur={texteSecondaire} style={styles.ligne} typo="meta">
            {t('auth.twoFactorNothingToPaste')}
          </TexteV2>
        ) : null}
        <LigneErreur erreur={erreurMontree} style={styles.ligne} testID={`${testID}-erreur`} />
      </View>
    </PagePleineV2>
  );
}

export default PageCodeDeuxFacteurs;

const styles = StyleSheet.create({
  code: { marginTop: ESPACES_V2.xl },
  phrase: { marginTop: ESPACES_V2.xs, marginBottom: ESPACES_V2.l },
  ligne: { marginTop: ESPACES_V2.ml },
});
