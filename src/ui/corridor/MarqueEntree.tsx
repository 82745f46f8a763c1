import { View } from 'react-native';
import { SOMBRE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CarreMarque } from './CarreMarque';

export const MARQUE_EN_TETE = 28;
const NOM = 'Zebrolan';

/** The small mark and the name at the top of the entry pages, read as one word. */
export const MarqueEntree = ({ testID }: { testID?: string }) => (
  <View
    accessible
    accessibilityRole="text"
    accessibilityLabel={NOM}
    testID={testID}
    style={{ flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m }}
  >
    <CarreMarque taille={MARQUE_EN_TETE} />
    <TexteV2 typo="titreSection" couleur={SOMBRE_V2.texte} style={{ fontFamily: 'Geist_700Bold' }}>
      {NOM}
    </TexteV2>
  </View>
);
