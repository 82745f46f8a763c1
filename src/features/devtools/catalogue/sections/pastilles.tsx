/*
 * Shows the filter chips, status pills, deadline pills and unread counts, first on the page and
 * then over a generated cover. Deadlines come from the shared ECHEANCES offsets, which dans turns
 * into the finIso prop. The same two helpers feed both groups, so the variants can be compared on
 * equal terms.
 */
import { StyleSheet, View } from 'react-native';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { dans, ECHEANCES, rien } from '#/features/devtools/catalogue/exemples';
import { Marge, Rangee } from '#/features/devtools/catalogue/Section';
import { CouvertureGeneree } from '#/ui/avatars/CouvertureGeneree';
import { CompteNonLus } from '#/ui/kitR/CompteNonLus';
import { Pastille } from '#/ui/kitR/Pastille';
import { PastilleEcheance } from '#/ui/kitR/PastilleEcheance';
import { RangeePuces } from '#/ui/kitR/RangeePuces';

/**
 * The counts cover the cases a chip has to handle: absent, 3, 12, and an explicit 0, which is not
 * the same input as no count.
 */
const FILTRES = [
  { cle: 'tout', libelle: 'Tout' },
  { cle: 'amis', libelle: 'Amis', compte: 3 },
  { cle: 'ligues', libelle: 'Ligues', compte: 0 },
  { cle: 'defis', libelle: 'Défis', compte: 12 },
  { cle: 'klashs', libelle: 'Klashs' },
];

/**
 * dans runs during the render, not when the module loads, so the deadlines are worked out again
 * whenever the section renders. The passee sample covers a deadline that is over, and 120 a
 * three-digit unread count. The cover fills its parent without giving it a height, hence the fixed
 * 172, and it precedes the pills so that they are painted on top.
 */
const Exemples = () => (
  <>
    <RangeePuces onChange={rien} options={FILTRES} valeur="tout" />
    <Rangee>
      <Pastille libelle="Ouvert" />
      <Pastille icone="trophy-outline" libelle="Gagné" variante="gagnant" />
      <Pastille libelle="Toi" variante="toi" />
      <Pastille libelle="Ami" variante="ami" />
      <Pastille libelle="Fermé" variante="eteinte" />
      <Pastille libelle="Sport" variante="tuile" />
    </Rangee>
    <Rangee>
      <PastilleEcheance finIso={dans(ECHEANCES.minutes)} variante="tuile" />
      <PastilleEcheance finIso={dans(ECHEANCES.heures)} />
      <PastilleEcheance finIso={dans(ECHEANCES.jours)} />
      <PastilleEcheance finIso={dans(ECHEANCES.passee)} />
      <CompteNonLus compte={3} />
      <CompteNonLus compte={120} />
    </Rangee>
    <Marge>
      <View style={{ height: 172, borderRadius: RAYONS.carte, overflow: 'hidden' }}>
        <CouvertureGeneree identifiant="exemple-4" style={StyleSheet.absoluteFill} />
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES.s, padding: ESPACES.ml }}>
          <Pastille libelle="Auto" variante="image" />
          <Pastille libelle="À la une" variante="une" />
          <PastilleEcheance finIso={dans(ECHEANCES.heures)} variante="image" />
          <PastilleEcheance finIso={dans(ECHEANCES.heures)} variante="une" />
          <Pastille icone="people-outline" libelle="48 parieurs" variante="photo" />
          <PastilleEcheance finIso={dans(ECHEANCES.minutes)} variante="photoClaire" />
        </View>
      </View>
    </Marge>
  </>
);

export const pastilles = { titre: 'Puces et pastilles', planche: "L'orange dit qu'il reste moins d'un jour", Exemples };
