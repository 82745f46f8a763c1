import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { depuisQuand } from '#/core/format/ages';
import { useDoor } from '#/core/navigation/doors';
import { useNetwork } from '#/core/network/NetworkProvider';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useAuth } from '#/features/auth/useAuth';
import type { Saison } from '#/features/predictions/records';
import { BandeauV2 } from '#/ui/bars/BandeauV2';
import { estEcheanceUrgente } from '#/ui/controls/estEcheanceUrgente';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { CarteMaPosition } from './CarteMaPosition';
import { CartePodium } from './CartePodium';
import { CarteTop10 } from './CarteTop10';
import type { OnJoueur } from './LigneClassement';
import { useExposant } from './ordinals';
import { encouragement, joueurDevant, progressionVersDevant } from './rankingRules';
import { periodeCourte, texteDeSaison } from './rankingTexts';
import type { Classement } from './useClassement';

interface Props {
  classement: Classement;
  onJoueur: OnJoueur;
}

/** Everything above the rows. */
export function TeteDuClassement({ classement, maintenant, onJoueur }: Props & { maintenant: number }) {
  const { t } = useTranslation();
  const tresGrand = useTexteTresGrand();
  const { portee, choisirPortee, saison, charge, listees } = classement;
  return (
    <View style={[styles.tete, listees.length > 0 && styles.avantLesLignes]}>
      <SegmentsV2
        accessibilityLabel={t('refonte.classement.portee')}
        actif={portee}
        compact
        onChange={(cle) => choisirPortee(cle === 'friends' ? 'friends' : 'all')}
        options={[
          { cle: 'all', libelle: t('refonte.classement.tous') },
          { cle: 'friends', libelle: t('refonte.classement.amis') },
        ]}
        role="choix"
        style={!tresGrand && styles.portee}
        testID="classement-portee"
      />
      {saison ? <LigneDeSaison maintenant={maintenant} saison={saison} /> : null}
      <EtatDuChargement classement={classement} />
      {charge ? <Cartes classement={classement} onJoueur={onJoueur} /> : null}
    </View>
  );
}

function LigneDeSaison({ saison, maintenant }: { saison: Saison; maintenant: number }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const urgent = estEcheanceUrgente(saison.endsAt, maintenant);
  return (
    <TexteV2
      couleur={urgent ? p.urgence : p.texteTertiaire}
      numberOfLines={2}
      style={styles.libre}
      testID="classement-saison"
      typo={urgent ? 'metaGras' : 'meta'}
    >
      {texteDeSaison(saison, maintenant, t)}
    </TexteV2>
  );
}

function EtatDuChargement({ classement }: { classement: Classement }) {
  const { t } = useTranslation();
  const { enLigne } = useNetwork();
  const { charge, enPanne, pasAJourDepuis, actualisation } = classement;
  const action = { libelle: t('refonte.accueil.reessayer'), onPress: actualisation.onRefresh };
  const horsLigne = t('refonte.classement.horsLigne');

  if (pasAJourDepuis !== null) {
    const texte = t('refonte.accueil.pasAJourA', { heure: depuisQuand(pasAJourDepuis) });
    return <BandeauV2 action={action} icone="refresh" testID="classement-pas-a-jour" texte={texte} />;
  }
  if (enPanne) {
    const texte = enLigne ? t('refonte.classement.panne') : horsLigne;
    return <BandeauV2 action={action} icone="cloud-offline" testID="classement-panne" texte={texte} />;
  }
  if (charge) return null;
  return (
    <>
      {enLigne ? null : <BandeauV2 icone="cloud-offline" testID="classement-hors-ligne" texte={horsLigne} />}
      <EnChargement style={styles.squelettes} testID="classement-chargement">
        <SqueletteV2 hauteur={230} rayon={RAYONS_V2.groupe} />
        <SqueletteV2 hauteur={200} rayon={RAYONS_V2.groupe} />
      </EnChargement>
    </>
  );
}

function Cartes({ classement, onJoueur }: Props) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const { user } = useAuth();
  const exposant = useExposant();
  const ouvrirEvenements = useDoor('PopularEvents');
  const { sansSaison, podium, saison, moi, portee, periode, lignes } = classement;

  if (sansSaison) {
    return (
      <TexteV2 couleur={texteSecondaire} style={styles.libre} testID="classement-sans-saison" typo="corpsSerre">
        {t('refonte.classement.pasDeSaison')}
      </TexteV2>
    );
  }
  return (
    <>
      <CartePodium onJoueur={onJoueur} podium={podium} />
      {saison?.top10Reward ? (
        <CarteTop10 exposant={exposant} rang={portee === 'all' ? (moi?.rank ?? null) : null} />
      ) : null}
      {moi && user ? (
        <CarteMaPosition
          encouragement={encouragement(moi, joueurDevant(lignes, moi.rank))}
          moi={{ id: user.id, pseudo: user.username ?? '', photoUrl: user.avatarUrl ?? null }}
          onPronostiquer={() => ouvrirEvenements()}
          periode={periodeCourte(periode, t)}
          progression={progressionVersDevant(moi)}
          rang={moi.rank}
          rankChange={moi.rankChange}
          score={moi.score}
          surN={moi.totalRanked}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  tete: { gap: ESPACES_V2.ml, paddingTop: ESPACES_V2.xs, paddingHorizontal: MESURES_V2.marge },
  avantLesLignes: { paddingBottom: ESPACES_V2.ml },
  portee: { alignSelf: 'flex-start', minWidth: 176 },
  libre: { paddingHorizontal: MESURES_V2.retraitTexte - MESURES_V2.marge },
  squelettes: { gap: ESPACES_V2.ml },
});
