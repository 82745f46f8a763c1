/*
 * Shows the amount field in its normal, error and disabled forms, then a recap of a stake. The
 * texts are written out by hand, so nothing here computes a fee or a gain.
 */
import { rien } from '#/features/devtools/catalogue/exemples';
import { Marge } from '#/features/devtools/catalogue/Section';
import { ChampMontant } from '#/ui/kitR/ChampMontant';
import { GroupeRecap } from '#/ui/kitR/GroupeRecap';

/**
 * The figures must agree with each other: 5 % of 5 000 is 250, and 5 000 − 250 gives the 4 750
 * shown as gain.
 */
const LIGNES = [
  { libelle: 'Mise', valeur: '5 000 ZUV' },
  { libelle: 'Commission', precision: '5 %', valeur: '−250 ZUV' },
  { libelle: 'Ton camp', valeur: 'Oui', pastille: true },
  { libelle: 'Gain possible', precision: 'au moins', valeur: '+4 750 ZUV', forte: true, gain: true },
];

/**
 * The error is set by hand: 72000 lies above the 50 000 named in the message.
 */
const Exemples = () => (
  <Marge>
    <ChampMontant message="Solde : 12 500 ZUV" onChange={rien} soldeZuv={12_500} valeur="5000" />
    <ChampMontant
      enErreur
      message="La mise va de 100 à 50 000 ZUV."
      onChange={rien}
      rapides={[
        { zuv: 100, libelle: 'Minimum' },
        { zuv: 50_000, libelle: 'Maximum' },
      ]}
      valeur="72000"
    />
    <ChampMontant desactive onChange={rien} valeur="" />
    <GroupeRecap lignes={LIGNES} />
  </Marge>
);

export const montants = { titre: 'Mise et récapitulatif', planche: 'En ZUV entiers', Exemples };
