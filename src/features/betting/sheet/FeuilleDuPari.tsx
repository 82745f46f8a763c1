import { useTranslation } from 'react-i18next';
import { ContenuDuPari } from './ContenuDuPari';
import { FeuilleParier } from './FeuilleParier';
import { PiedChoix } from './PiedChoix';
import { PiedVerification } from './PiedVerification';
import { siPersonne } from './textesDuPot';
import { type FeuilleDuPariProps, useFeuilleDuPari } from './useFeuilleDuPari';

/** The sheet of one bet. */
export function FeuilleDuPari(props: FeuilleDuPariProps) {
  const { t } = useTranslation();
  const feuille = useFeuilleDuPari(props);
  const { page, pari, envoi, estDefi, occupee } = feuille;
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
    choix: <PiedChoix onVerifier={() => feuille.ouvrir('verification')} pari={pari} />,
    verification: (
      <PiedVerification
        enCours={envoi.enCours}
        estDefi={estDefi}
        fermes={!pari.ouverts}
        miseCentimes={pari.miseCentimes}
        onConfirmer={envoi.confirmer}
      />
    ),
  };
  return (
    <FeuilleParier
      apresDescente={feuille.apresDescente}
      onClose={props.onClose}
      occupee={occupee}
      onRetour={feuille.retour}
      piedFixe={page === 'choix' || page === 'verification' ? pieds[page] : undefined}
      sansEntete={page === 'resultat'}
      tenue
      titre={titres[page]}
      visible={props.visible}
    >
      <ContenuDuPari feuille={feuille} />
    </FeuilleParier>
  );
}
