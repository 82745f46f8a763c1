/*
 * Opens two surfaces from a row of three buttons: a sheet with a second step, and a full page that
 * holds the round action button. A single state value names what is open, so choosing one surface
 * replaces the other, and both close by clearing that value. The actions of the round button only
 * show their own label in a toast.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/toast';
import { MESURES_V2 } from '#/design/tokens/layout';
import { Rang } from '#/features/devtools/galerie/Section';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Bouton } from '#/ui/kitR/Bouton';
import { Feuille } from '#/ui/kitR/Feuille';
import { PagePleineV2 } from '#/ui/sheets/PagePleineV2';
import { SpeedDialFab } from '#/ui/speedDial/SpeedDialFab';
import { TexteR } from '#/ui/text/TexteR';
import { TexteV2 } from '#/ui/text/TexteV2';

/**
 * The label doubles as the toast text. showDot stays false unless it is passed, which here happens
 * for 'statut' alone.
 */
const action = (id: string, label: string, icon: string, showDot = false) => ({
  id,
  label,
  icon,
  showDot,
  onPress: () => toast.info(label),
});
const ACTIONS = [
  action('publier', 'Publier', 'create-outline'),
  action('statut', 'Nouveau statut', 'camera-outline', true),
  action('klash', 'Poser un klash', 'flash-outline'),
];

/**
 * Four values for two surfaces: 'feuille' and 'etape' are two steps of the same sheet, while 'v2'
 * and 'theme' open the same page and differ only in the v2 prop given to SpeedDialFab. undefined
 * means nothing is open.
 */
type Ouverte = 'feuille' | 'etape' | 'v2' | 'theme' | undefined;

function Exemples() {
  const [ouverte, ouvrir] = useState<Ouverte>();
  // Kept apart from ouverte, so the choice survives closing the page and switching between its two
  // looks. Both the toggle on the page and the button's own onCroix can turn it off.
  const [croix, setCroix] = useState(false);
  const fermer = () => ouvrir(undefined);
  // The value also ends the test id, as in ouvrir-r-feuille, so renaming a case of Ouverte renames
  // the id with it.
  const bouton = (libelle: string, quoi: Ouverte) => (
    <BoutonV2 libelle={libelle} onPress={() => ouvrir(quoi)} taille="petit" testID={`ouvrir-r-${quoi}`} />
  );
  return (
    <View>
      <Rang>
        {bouton('Feuille R', 'feuille')}
        {bouton('Éventail', 'v2')}
        {bouton('Éventail du thème', 'theme')}
      </Rang>
      <Feuille
        onClose={fermer}
        onRetour={ouverte === 'etape' ? () => ouvrir('feuille') : undefined}
        piedFixe={<Bouton libelle="Continuer" onPress={() => ouvrir('etape')} pleineLargeur taille="feuille" />}
        titre={ouverte === 'etape' ? 'Une étape plus loin, avec un titre qui prend deux lignes' : 'Ta mise'}
        visible={ouverte === 'feuille' || ouverte === 'etape'}
      >
        <TexteR style={{ marginTop: 16 }}>La mise reste à toi tant que personne ne la relève.</TexteR>
      </Feuille>
      <PagePleineV2
        libelleFermeture="Fermer"
        onClose={fermer}
        titre="Fil"
        visible={ouverte === 'v2' || ouverte === 'theme'}
      >
        <View style={{ alignItems: 'flex-start', gap: 16, paddingHorizontal: MESURES_V2.marge }}>
          <TexteV2>Le bouton rond ouvre ses actions.</TexteV2>
          <BoutonV2 libelle={croix ? 'Sans croix' : 'Avec croix'} onPress={() => setCroix(!croix)} taille="petit" />
        </View>
        <View style={[StyleSheet.absoluteFill, { pointerEvents: 'box-none' }]}>
          <SpeedDialFab
            accessibilityLabel="Actions"
            actions={ACTIONS}
            croix={croix}
            fabDot
            onCroix={() => setCroix(false)}
            v2={ouverte === 'v2'}
          />
        </View>
      </PagePleineV2>
    </View>
  );
}

export const eventail = { titre: 'Éventail', recette: 'Le bouton rond grandit en fenêtre d’actions', Exemples };
