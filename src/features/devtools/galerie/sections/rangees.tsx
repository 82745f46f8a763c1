/*
 * Shows settings rows, two ledgers and two step indicators from constant data. The ledger lines
 * are formatted when the module loads and handed over as finished text, so `Registre` receives
 * strings and the sums must already be right in the constants.
 */
import { formatZuv } from '#/core/format/amounts';
import { rien } from '#/features/devtools/catalogue/exemples';
import { FilEtapes } from '#/ui/controls/FilEtapes';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { MarqueCaseV2 } from '#/ui/controls/MarqueCaseV2';
import { Rangee } from '#/ui/controls/Rangee';
import { Registre } from '#/ui/controls/Registre';

/**
 * The lines add up: 250 000 less 25 000 gives the 225 000 of the total. The total passes `signe`,
 * which the other lines leave out.
 */
const RECAP = [
  { libelle: 'Mise', valeur: formatZuv(250_000) },
  { libelle: 'Commission', valeur: formatZuv(-25_000) },
  { libelle: 'Gain versé', valeur: formatZuv(225_000, { signe: true }), total: true, fort: true, gain: true },
];
/**
 * Again a sum that holds: 1 250 000 less 50 000 leaves 1 200 000.
 */
const RELEVE = [
  { libelle: 'Solde avant', valeur: formatZuv(1_250_000) },
  { libelle: 'Mise', valeur: formatZuv(-50_000) },
  { libelle: 'Solde après', valeur: formatZuv(1_200_000), total: true },
];

/**
 * The first `FilEtapes` has as many labels as its `total`, three of each; the second does without
 * labels.
 */
const Exemples = () => (
  <>
    <GroupeRangees titre="Réglages">
      <Rangee icone="notifications-outline" libelle="Notifications" onPress={rien} valeur="Toutes" />
      <Rangee
        icone="eye-off-outline"
        interrupteur={{ actif: true, onChange: rien }}
        libelle="Masquer les montants"
        sousTexte="Sur cet appareil"
      />
      <Rangee interrupteur={{ actif: false, onChange: rien, desactive: true }} libelle="Désactivé" />
      <Rangee
        accessibilityRole="checkbox"
        choisie
        droite={<MarqueCaseV2 cochee />}
        libelle="Choisie dans une liste"
        onPress={rien}
      />
      <Rangee libelle="Version" valeur="1.0.0" />
    </GroupeRangees>
    <Registre lignes={RECAP} />
    <Registre lignes={RELEVE} variante="releve" />
    <FilEtapes faites={2} libelles={['Camp', 'Mise', 'Confirmation']} total={3} />
    <FilEtapes faites={1} total={5} />
  </>
);

export const rangees = {
  titre: 'Rangées et relevé',
  recette: 'Des points mènent du libellé à sa valeur',
  Exemples,
};
