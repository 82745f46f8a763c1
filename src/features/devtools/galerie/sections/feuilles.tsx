/*
 * Gathers the surfaces that cover or interrupt a page: sheets, a dialogue, an alert, toasts, a
 * full page and a menu, with three inline state blocks below them. Most buttons write one shared
 * value that names the open surface, and each surface compares itself with it. The dialogue has
 * its own flag and the snapping sheet is driven through a ref, so neither takes part in that
 * exchange. Alerts and toasts are plain calls that keep nothing here.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { toast } from '#/core/toast';
import { Rang } from '#/features/devtools/galerie/Section';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { showAlert } from '#/ui/dialogs/showAlert';
import { MenuFlottant } from '#/ui/menus/MenuFlottant';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { PagePleineV2 } from '#/ui/sheets/PagePleineV2';
import { type PoigneeDeSheet, Sheet } from '#/ui/sheets/Sheet';
import { SimpleBottomSheet } from '#/ui/sheets/SimpleBottomSheet';
import { Text } from '#/ui/text/Text';
import { TexteV2 } from '#/ui/text/TexteV2';

/**
 * rang starts at 0, so the labels run from "Ligne 1" to "Ligne 30". They are all different, which
 * lets the lists below use them as React keys.
 */
const LIGNES = Array.from({ length: 30 }, (_, rang) => `Ligne ${rang + 1}`);

/**
 * Returns an array with no wrapper, so the lines become direct children of whichever surface holds
 * them and scroll with the rest of its content.
 */
const Lignes = () =>
  LIGNES.map((ligne) => (
    <TexteV2 key={ligne} style={{ paddingVertical: 14 }}>
      {ligne}
    </TexteV2>
  ));

/** In the colours of the older surfaces, which follow the theme and not the gallery. */
const LignesDuTheme = () =>
  LIGNES.map((ligne) => (
    <Text key={ligne} style={{ paddingVertical: 14 }}>
      {ligne}
    </Text>
  ));

/**
 * One value for six surfaces means two of them can't be open together: going from 'etape' back to
 * 'longue' hides the first and shows the second in the same render.
 */
type Ouverte = 'longue' | 'courte' | 'etape' | 'simple' | 'page' | 'menu' | undefined;

function Exemples() {
  // Starts undefined, so every surface that depends on it is closed on arrival.
  const [ouverte, ouvrir] = useState<Ouverte>();
  // Separate from ouverte because the short sheet has a button that raises the dialogue. With a
  // shared value, asking the question would close the sheet underneath. Both answers merely lower
  // this flag; no bet is touched.
  const [demande, demander] = useState(false);
  // This sheet has no visible prop. Its button calls snapToIndex(0) on the handle to bring it to
  // its first stop, and the optional call makes a press do nothing while the ref is still null.
  const sheet = useRef<PoigneeDeSheet>(null);
  // Shared by all the surfaces that follow ouverte. The step sheet also gets an onRetour that goes
  // to 'longue', which keeps a step back distinct from a full close.
  const fermer = () => ouvrir(undefined);
  // Only for surfaces named in Ouverte. The test id comes from the value, so 'longue' gives
  // ouvrir-longue; the dialogue, the snapping sheet, the alert and the toasts need another onPress
  // and write their buttons out in full.
  const bouton = (libelle: string, quoi: Ouverte) => (
    <BoutonV2 libelle={libelle} onPress={() => ouvrir(quoi)} taille="petit" testID={`ouvrir-${quoi}`} />
  );
  // Nothing is sent: it shows a toast whose action shows a second one, which covers a message with
  // a way back. The foot buttons, the Toast button and the empty state all reuse it.
  const envoyer = () => toast.info('Défi refusé', { label: 'Annuler', onPress: () => toast.success('Défi repris') });
  return (
    <View>
      <Rang>
        {bouton('Feuille longue', 'longue')}
        {bouton('Feuille courte', 'courte')}
        {bouton('Feuille à étapes', 'etape')}
        {bouton('Ancienne feuille', 'simple')}
        <BoutonV2 libelle="Dialogue" onPress={() => demander(true)} taille="petit" testID="ouvrir-dialogue" />
        {bouton('Page', 'page')}
        {bouton('Menu', 'menu')}
        <BoutonV2
          libelle="Feuille à crans"
          onPress={() => sheet.current?.snapToIndex(0)}
          taille="petit"
          testID="ouvrir-crans"
        />
        <BoutonV2
          libelle="Alerte"
          onPress={() =>
            showAlert('Quitter la ligue ?', 'Tes paris en jeu continuent.', [
              { text: 'Rester', style: 'cancel' },
              { text: 'Quitter', style: 'destructive' },
            ])
          }
          taille="petit"
          testID="ouvrir-alerte"
        />
        <BoutonV2 libelle="Toast" onPress={envoyer} taille="petit" testID="ouvrir-toast" />
        <BoutonV2
          libelle="Erreur"
          onPress={() => toast.error("Ton vote n'a pas été envoyé.")}
          taille="petit"
          testID="ouvrir-erreur"
        />
      </Rang>
      <FeuilleV2
        onClose={fermer}
        piedFixe={<BoutonV2 libelle="Vérifier" onPress={envoyer} pleineLargeur taille="feuille" variante="principal" />}
        precision="30 lignes"
        titre="Feuille longue"
        visible={ouverte === 'longue'}
      >
        <BoutonV2
          libelle="Un bouton"
          onPress={() => toast.success('Appuyé')}
          style={{ marginTop: 12 }}
          testID="dedans"
        />
        <Lignes />
      </FeuilleV2>
      <FeuilleV2 hauteurAuto onClose={fermer} titre="Feuille courte" visible={ouverte === 'courte'}>
        <TexteV2 style={{ marginVertical: 12 }}>Juste la hauteur de ce qu'elle dit.</TexteV2>
        <BoutonV2 libelle="Demander" onPress={() => demander(true)} testID="demander" />
      </FeuilleV2>
      <FeuilleV2
        hauteurAuto
        onClose={fermer}
        onRetour={() => ouvrir('longue')}
        retourRond
        titre="Une étape plus loin"
        visible={ouverte === 'etape'}
      >
        <TexteV2 style={{ marginTop: 12 }}>Le bouton de retour revient d'un pas, le voile ferme.</TexteV2>
      </FeuilleV2>
      <SimpleBottomSheet onClose={fermer} visible={ouverte === 'simple'}>
        <LignesDuTheme />
      </SimpleBottomSheet>
      <Sheet ref={sheet} scrollable>
        <LignesDuTheme />
      </Sheet>
      <DialogueV2
        annuler="Garder"
        confirmer="Annuler"
        onAnnuler={() => demander(false)}
        onConfirmer={() => demander(false)}
        phrase="Rien n'est encore apparié : tes 650 ZUV te reviennent en entier."
        titre="Annuler ce pari ?"
        visible={demande}
      />
      <PagePleineV2
        defilant
        libelleFermeture="Fermer"
        onClose={fermer}
        pied={<BoutonV2 libelle="Poser" onPress={envoyer} part={1} taille="feuille" variante="principal" />}
        titre="Poser un klash"
        titreCentre
        visible={ouverte === 'page'}
      >
        <Lignes />
      </PagePleineV2>
      <MenuFlottant defilant libelleFermeture="Fermer" onClose={fermer} titre="Menu" visible={ouverte === 'menu'}>
        <LignesDuTheme />
      </MenuFlottant>
      <EtatV2 compact phrase="Vérifie ta connexion et réessaie." titre="Chargement impossible" type="erreur" />
      <EtatV2
        action={{ libelle: 'Poster un klash', onPress: envoyer }}
        compact
        phrase="Sois le premier à poster un klash sur cet événement."
        titre="Rien ici pour l'instant"
        type="vide"
      />
      <EtatV2 type="chargement" />
    </View>
  );
}

export const feuilles = { titre: 'Feuilles et messages', recette: 'Ce qui glisse, flotte ou interrompt', Exemples };
