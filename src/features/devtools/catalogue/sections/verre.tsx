/*
 * Shows the glass card without an image colour, then twice with one. The text keeps the same VERRE
 * colours throughout, so the three cards show whether it stays readable as the background changes.
 */
import { View } from 'react-native';
import { ESPACES } from '#/design/tokens/layout';
import { VERRE } from '#/design/tokens/surfaceColors';
import { dans, ECHEANCES } from '#/features/devtools/catalogue/exemples';
import { Marge } from '#/features/devtools/catalogue/Section';
import { CarteVerre } from '#/ui/kitR/CarteVerre';
import { PastilleEcheance } from '#/ui/kitR/PastilleEcheance';
import { TexteR } from '#/ui/text/TexteR';

/**
 * One light and one dark colour, to try the card at both ends. The colour is also the React key,
 * so two entries must not share it.
 */
const FONDS = [{ dominante: '#9CC0F2' }, { dominante: '#8B3F5F' }];

/**
 * The first card is given no fond and shows the neutral case. The other two split the row evenly
 * through flex 1 and share a fixed height of 132, so only their colour differs.
 */
const Exemples = () => (
  <Marge>
    <CarteVerre>
      <TexteR couleur={VERRE.texte} typo="titreSurPhoto">
        Delcourt gagne le Ventoux ?
      </TexteR>
      <TexteR couleur={VERRE.texteSecondaire} typo="meta">
        Sans image, un fond neutre
      </TexteR>
    </CarteVerre>
    <View style={{ flexDirection: 'row', gap: ESPACES.m }}>
      {FONDS.map((fond) => (
        <CarteVerre etroite fond={fond} key={fond.dominante} style={{ flex: 1, height: 132 }}>
          <PastilleEcheance finIso={dans(ECHEANCES.heures)} variante="image" />
          <TexteR couleur={VERRE.texte} typo="titreCarte">
            Le blanc reste lisible
          </TexteR>
        </CarteVerre>
      ))}
    </View>
  </Marge>
);

export const verre = { titre: 'Verre', planche: "La couleur de l'image, assombrie juste ce qu'il faut", Exemples };
