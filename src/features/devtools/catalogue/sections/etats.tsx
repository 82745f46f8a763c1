/*
 * Shows what a page displays when something is lacking: banners, placeholder rows, then two page
 * states, one for an empty wall and one for a failed load. Banners and placeholders sit inside
 * Marge, while the page states are placed outside it.
 */
import { View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { rien } from '#/features/devtools/catalogue/exemples';
import { Marge } from '#/features/devtools/catalogue/Section';
import { Bandeau } from '#/ui/kitR/Bandeau';
import { EtatPage } from '#/ui/kitR/EtatPage';
import { SqueletteRangee } from '#/ui/kitR/Squelette';

/**
 * Shared by two banners and the failed page state, so a new label here changes all three.
 */
const REESSAYER = { libelle: 'Réessayer', onPress: rien };

function Exemples() {
  const { carte } = useRefonte();
  // The third banner has no action, which shows the form without a button. The placeholder rows
  // get the carte colour from the wrapping View, since they are given no background here.
  return (
    <>
      <Marge>
        <Bandeau action={REESSAYER} texte="Hors connexion depuis 14:05" />
        <Bandeau action={REESSAYER} enLigne texte="Il faut une connexion pour miser." />
        <Bandeau enLigne icone="lock-closed-outline" texte="Paris fermés. Rien n'a été prélevé." />
        <View style={{ backgroundColor: carte, borderRadius: RAYONS.carte, padding: ESPACES.l }}>
          <SqueletteRangee />
          <SqueletteRangee />
          <SqueletteRangee />
        </View>
      </Marge>
      <EtatPage
        action={{ libelle: 'Poser un klash', onPress: rien }}
        actionPrincipale
        icone="flash-outline"
        texte="Sois le premier à poser un klash sur cet événement."
        titre="Le mur est vide"
      />
      <EtatPage
        action={REESSAYER}
        icone="cloud-offline"
        texte="Vérifie ta connexion et réessaie."
        titre="Chargement impossible"
      />
    </>
  );
}

export const etats = { titre: 'États de page', planche: 'Ce qui manque, puis quoi faire', Exemples };
