import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour } from '#/design/tokens/colors';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

export interface ActionDeCarte {
  libelle: string;
  onPress: () => void;
}

interface BandeauV2Props {
  icone: string;
  texte: string;
  action?: ActionDeCarte | null;
  /** Over content that scrolls beneath. */
  flottant?: boolean;
  testID?: string;
}

/** One line about the state of a page. */
export function BandeauV2({ icone, texte, action, flottant = false, testID }: BandeauV2Props) {
  const { carte, feuille, liserePourtour, texteSecondaire } = useRefonteV2();
  return (
    <View
      accessibilityLiveRegion="polite"
      accessibilityRole="alert"
      style={[
        styles.bandeau,
        flottant ? { backgroundColor: feuille, ...contour(liserePourtour) } : { backgroundColor: carte },
      ]}
      testID={testID}
    >
      <Icon color={texteSecondaire} name={icone} size={16} />
      <TexteV2 couleur={texteSecondaire} style={styles.texte} typo="metaFort">
        {texte}
      </TexteV2>
      {action ? <BoutonV2 libelle={action.libelle} onPress={action.onPress} taille="petit" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bandeau: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: 52,
    paddingLeft: ESPACES_V2.l,
    paddingRight: ESPACES_V2.m,
    paddingVertical: ESPACES_V2.m,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  texte: { flex: 1 },
});
