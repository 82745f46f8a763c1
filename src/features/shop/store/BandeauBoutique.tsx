import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface BandeauBoutiqueProps {
  texte: string;
  action?: { libelle: string; onPress: () => void };
  testID: string;
}

export function BandeauBoutique({ texte, action, testID }: BandeauBoutiqueProps) {
  const { carte, texteSecondaire } = useRefonteV2();
  return (
    <View accessibilityLiveRegion="polite" style={[styles.bandeau, { backgroundColor: carte }]} testID={testID}>
      <Icon color={texteSecondaire} name="cloud-offline" size={16} />
      <TexteV2 style={styles.texte} typo="metaFort">
        {texte}
      </TexteV2>
      {action ? <BoutonV2 {...action} taille="petit" variante="neutre" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bandeau: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.cible,
    marginHorizontal: MESURES_V2.marge,
    marginBottom: ESPACES_V2.m,
    paddingVertical: ESPACES_V2.s,
    paddingHorizontal: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.carteListe,
  },
  texte: { flex: 1 },
});
