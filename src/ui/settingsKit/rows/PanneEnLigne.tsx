import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface PanneEnLigneProps {
  texte: string;
  onReessayer: () => void;
  horsLigne?: boolean;
  testID?: string;
}

/** Takes the place of one block of a page that couldn't be loaded. */
export function PanneEnLigne({ texte, onReessayer, horsLigne = false, testID }: PanneEnLigneProps) {
  const { t } = useTranslation();
  const { carte, texteSecondaire } = useRefonteV2();
  return (
    <View accessibilityLiveRegion="polite" style={[styles.carte, { backgroundColor: carte }]} testID={testID}>
      <Icon color={texteSecondaire} name={horsLigne ? 'cloud-offline' : 'alert-circle-outline'} size={20} />
      <TexteV2 couleur={texteSecondaire} style={styles.texte} typo="corpsSerre">
        {texte}
      </TexteV2>
      <BoutonV2 libelle={t('common.retry')} onPress={() => onReessayer()} taille="petit" variante="neutre" />
    </View>
  );
}

const styles = StyleSheet.create({
  carte: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.l,
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.lx,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  texte: { flex: 1 },
});
