/*
 * Lays out chips, tabs and segmented controls in their various states. Selection is given as a
 * literal in every example, so a press can't move it; each `actif` must equal a `cle` in the array
 * passed beside it. The arrays are shared where only the appearance differs, as with `PERIODES`,
 * which feeds four of the segmented controls.
 */
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { MESURES_V2 } from '#/design/tokens/layout';
import { rien } from '#/features/devtools/catalogue/exemples';
import { Rang } from '#/features/devtools/galerie/Section';
import { OngletsV2 } from '#/ui/controls/OngletsV2';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';

/**
 * The first tab has no `compte`, so the row mixes tabs with and without a count.
 */
const ONGLETS = [
  { cle: 'marche', libelle: 'Marché' },
  { cle: 'mur', libelle: 'Mur', compte: 12 },
  { cle: 'discussion', libelle: 'Discussion', compte: 340 },
];
const PERIODES = [
  { cle: 'semaine', libelle: 'Semaine' },
  { cle: 'mois', libelle: 'Mois' },
  { cle: 'saison', libelle: 'Saison' },
];
const ESPACES = [
  { cle: 'amis', libelle: 'Amis', compte: 8 },
  { cle: 'abonnes', libelle: 'Abonnés', compte: 1234 },
];
/**
 * Keys are strings even though they look like numbers, hence `actif="5"` below. `libelleLu` gives
 * the full wording of a shortened label, "5 min" as "5 minutes", and the last entry is disabled on
 * its own while the others stay available.
 */
const DELAIS = [
  { cle: '0', libelle: 'Tout de suite' },
  { cle: '5', libelle: '5 min', libelleLu: '5 minutes' },
  { cle: '60', libelle: '1 h', libelleLu: '1 heure', desactive: true },
];

/**
 * A negative margin widens the child by `MESURES_V2.marge` on both sides, which cancels a parent's
 * horizontal padding of the same size and lets a row reach the edges.
 */
const DE_BORD_A_BORD = { marginHorizontal: -MESURES_V2.marge };

function Exemples() {
  // Held at 0.5 and never written here, so the control that receives it shows its cursor halfway
  // between two segments, without a gesture.
  const entreDeux = useSharedValue(0.5);
  return (
    <>
      <View style={DE_BORD_A_BORD}>
        <RangeePucesV2 cibleComplete>
          <PuceV2 choisie libelle="Tout" onPress={rien} />
          <PuceV2 compte={3} libelle="Amis" onPress={rien} />
          <PuceV2 libelle="Ligues" onPress={rien} />
          <PuceV2 libelle="Demandes" onPress={rien} ouvre />
          <PuceV2 compte={0} libelle="Archives" onPress={rien} />
        </RangeePucesV2>
      </View>
      <Rang>
        <PuceV2 choisie libelle="Grande" onPress={rien} taille="grande" />
        <PuceV2 libelle="Pilule" onPress={rien} pilule taille="grande" />
        <PuceV2 choisie libelle="Soulignée" onglet onPress={rien} />
        <PuceV2 libelle="Libre" onglet onPress={rien} />
      </Rang>
      <View style={DE_BORD_A_BORD}>
        <OngletsV2 actif="marche" onChange={rien} onglets={ONGLETS} />
      </View>
      <SegmentsV2 actif="mois" onChange={rien} options={PERIODES} />
      <SegmentsV2 actif="amis" onChange={rien} options={ESPACES} />
      <SegmentsV2 actif="semaine" onChange={rien} options={PERIODES} progression={entreDeux} />
      <SegmentsV2
        accessibilityLabel="Verrouillage"
        actif="5"
        onChange={rien}
        options={DELAIS}
        piste="tuile"
        role="choix"
      />
      <Rang>
        <SegmentsV2 actif="mois" compact onChange={rien} options={PERIODES} selonContenu />
      </Rang>
      <SegmentsV2 actif="mois" desactive onChange={rien} options={PERIODES} piste="secondaire" />
    </>
  );
}

export const puces = {
  titre: 'Puces, onglets, segments',
  recette: 'Choisi à l’encre ; un curseur entre deux segments',
  Exemples,
};
