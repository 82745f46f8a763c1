import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { matiereDuJoueur } from '#/design/color/materials';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { CarteSoldeDepart } from '#/features/onboarding/steps/balance/CarteSoldeDepart';
import { CarteDeJoueurV2 } from '#/features/sharing/playerCard/CarteDeJoueurV2';
import { CARTE_JOUEUR_V2 } from '#/features/sharing/playerCard/cardGeometry';

const LIENS = { lienAffiche: 'www.zebrolan.example', lienQr: 'https://www.zebrolan.example/user/1?ami=1' };
const RIEN = { avatarUrl: null, depuis: null, rang: null, pronostics: null, amis: null, palier: null, points: null };

const Exemples = () => (
  <>
    <CarteSoldeDepart identifiant="" lecture="Ton solde : 5 000 ZUV" solde="5 000" />
    <Reduite>
      <CarteDeJoueurV2 {...LIENS} {...RIEN} autre identifiant="awa" matiere={matiereDuJoueur('awa')} pseudo="awa" />
    </Reduite>
    <Reduite>
      <CarteDeJoueurV2
        {...LIENS}
        amis={1204}
        avatarUrl={null}
        depuis="septembre 2026"
        identifiant="noor"
        matiere={matiereDuJoueur('noor')}
        palier={{ niveau: 17, nom: 'Oracle suprême' }}
        points={{ points: 12_480, seuil: null, ratio: 1 }}
        pronostics={1830}
        pseudo="mirabelle_de_nancy20"
        rang={{ rang: 3, sur: 12_840 }}
      />
    </Reduite>
    <Reduite>
      <CarteDeJoueurV2
        {...LIENS}
        amis={38}
        avatarUrl={null}
        depuis="mars 2026"
        identifiant="malo"
        matiere={matiereDuJoueur('malo')}
        palier={{ niveau: 6, nom: 'Sixième sens' }}
        points={{ points: 910, seuil: 1050, ratio: 0.53 }}
        pronostics={64}
        pseudo="seize_lettres_ic"
        rang={{ rang: 412, sur: null }}
      />
    </Reduite>
  </>
);

const ECHELLE = 0.85;

const Reduite = ({ children }: { children: ReactNode }) => (
  <View style={styles.cadre}>
    <View style={styles.carte}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  cadre: {
    width: CARTE_JOUEUR_V2.largeur * ECHELLE,
    height: CARTE_JOUEUR_V2.hauteur * ECHELLE,
    marginTop: ESPACES_V2.l,
  },
  carte: { transformOrigin: 'top left', transform: [{ scale: ECHELLE }] },
});

export const cartes = {
  titre: 'Cartes',
  recette: "Dessinées à leur propre taille, puis réduites d'un bloc",
  Exemples,
};
