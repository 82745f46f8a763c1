/*
 * Lays out the button samples by size, variant and state: full width, paired, inline, disabled,
 * loading, small, and the glass variant over a generated cover. The handlers are the shared rien,
 * and the states are fixed props, so a loading sample does not depend on a press.
 */
import { StyleSheet, View } from 'react-native';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { rien } from '#/features/devtools/catalogue/exemples';
import { Marge, Rangee } from '#/features/devtools/catalogue/Section';
import { CouvertureGeneree } from '#/ui/avatars/CouvertureGeneree';
import { Bouton } from '#/ui/kitR/Bouton';

/**
 * In the last block the cover is absolutely positioned and adds no height, so the parent needs its
 * own 172. The cover comes first in order to be painted under the buttons, which flex-end pushes
 * to the bottom edge; overflow hidden trims it to the card radius. Moving the cover after the row
 * would paint it over the buttons.
 */
const Exemples = () => (
  <>
    <Marge>
      <Bouton gras libelle="Miser 2 000 ZUV" onPress={rien} pleineLargeur taille="feuille" />
      <View style={{ flexDirection: 'row', gap: ESPACES.m }}>
        <Bouton libelle="Garder" onPress={rien} part={1} variante="secondaire" />
        <Bouton libelle="Relever" onPress={rien} part={2} />
      </View>
    </Marge>
    <Rangee>
      <Bouton libelle="Parier" onPress={rien} />
      <Bouton icone="flash-outline" libelle="Défier" onPress={rien} variante="secondaire" />
      <Bouton libelle="Plus tard" onPress={rien} variante="texte" />
    </Rangee>
    <Rangee>
      <Bouton desactive libelle="Parier" onPress={rien} />
      <Bouton desactive libelle="Défier" onPress={rien} variante="secondaire" />
      <Bouton chargement libelle="Parier" onPress={rien} />
    </Rangee>
    <Rangee>
      <Bouton libelle="Inviter" onPress={rien} taille="petit" />
      <Bouton icone="share-outline" libelle="Partager" onPress={rien} taille="petit" variante="secondaire" />
      <Bouton chargement libelle="Suivre" onPress={rien} taille="petit" variante="secondaire" />
    </Rangee>
    <Marge>
      <View style={{ height: 172, borderRadius: RAYONS.carte, overflow: 'hidden', justifyContent: 'flex-end' }}>
        <CouvertureGeneree identifiant="exemple-2" style={StyleSheet.absoluteFill} />
        <View style={{ flexDirection: 'row', gap: ESPACES.s, padding: ESPACES.l }}>
          <Bouton icone="flash-outline" libelle="Relever" onPress={rien} variante="verre" />
          <Bouton desactive libelle="Fermé" onPress={rien} variante="verre" />
        </View>
      </View>
    </Marge>
  </>
);

export const boutons = { titre: 'Boutons', planche: 'Un seul vert par écran', Exemples };
