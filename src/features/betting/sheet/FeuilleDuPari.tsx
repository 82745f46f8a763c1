import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useFenetreCourte } from '#/features/betting/steps/useFenetreCourte';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { ContenuDuPari } from './ContenuDuPari';
import { FeuilleParier } from './FeuilleParier';
import { PiedChoix } from './PiedChoix';
import { PiedVerification } from './PiedVerification';
import { siPersonne } from './textesDuPot';
import { type FeuilleDuPariProps, useFeuilleDuPari } from './useFeuilleDuPari';

/** On a short window, the ruler and its button need all of it. */
const HAUTEUR_COURTE = 0.97;

/** The sheet of one bet. */
export function FeuilleDuPari(props: FeuilleDuPariProps) {
  const { t } = useTranslation();
  const feuille = useFeuilleDuPari(props);
  const { page, pari, envoi, estDefi, occupee } = feuille;
  const courte = useFenetreCourte();
  const tresGrand = useTexteTresGrand();
  // Very large, the stake and the pool choice would lie under a fixed button: it comes after them instead.
  const piedDansLaPage = tresGrand && page === 'choix';
  const titres = {
    choix: t(estDefi ? 'refonteV2.parier.titreDefi' : 'refonteV2.parier.titre'),
    pool: t(siPersonne(pari.estMulti)),
    ligue: t('refonte.pari.ligue'),
    pot: t('refonteV2.parier.potSimple.titre'),
    verification: t('refonteV2.parier.titreVerification'),
    resultat: '',
    annulation: t('refonte.pari.resultat.annuler'),
  };
  const pieds = {
    choix: (
      <PiedChoix
        onPool={estDefi || pari.ligue ? undefined : () => feuille.ouvrir('pool')}
        onVerifier={feuille.verifier}
        pari={pari}
      />
    ),
    verification: envoi.demande && (
      <PiedVerification
        contradiction={envoi.contradiction}
        demande={envoi.demande}
        enCours={envoi.enCours}
        onConfirmer={envoi.executer}
        onRevoir={feuille.actions.onModifierMise}
      />
    ),
  };
  return (
    <FeuilleParier
      apresDescente={feuille.apresDescente}
      hauteur={courte || tresGrand ? HAUTEUR_COURTE : undefined}
      onClose={props.onClose}
      occupee={occupee}
      onRetour={feuille.retour}
      page={`${page}${page === 'verification' && envoi.contradiction ? '-contredite' : ''}`}
      piedFixe={(page === 'choix' && !piedDansLaPage) || page === 'verification' ? pieds[page] : undefined}
      sansEntete={page === 'resultat'}
      tenue
      titre={titres[page]}
      visible={props.visible}
    >
      <ContenuDuPari feuille={feuille} />
      {piedDansLaPage ? <View style={styles.pied}>{pieds.choix}</View> : null}
    </FeuilleParier>
  );
}

const styles = StyleSheet.create({ pied: { marginTop: ESPACES_V2.l } });
