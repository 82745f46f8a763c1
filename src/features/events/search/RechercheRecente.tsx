import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { retirerRecherche } from './recentSearches';

interface RechercheRecenteProps {
  texte: string;
  onRechercher: (texte: string) => void;
}

export function RechercheRecente({ texte, onRechercher }: RechercheRecenteProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.rangee}>
      <Touchable
        accessibilityLabel={texte}
        containerStyle={styles.place}
        noScale
        onPress={() => onRechercher(texte)}
        style={styles.recherche}
      >
        <Icon color={texteTertiaire} name="time-outline" size={18} />
        <TexteV2 numberOfLines={1} style={styles.place}>
          {texte}
        </TexteV2>
      </Touchable>
      <Touchable
        accessibilityLabel={t('eventSearch.forget', { recherche: texte })}
        onPress={() => retirerRecherche(texte)}
        style={styles.retirer}
      >
        <Icon color={texteTertiaire} name="close" size={16} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', marginRight: -ESPACES_V2.l },
  place: { flex: 1 },
  recherche: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, minHeight: MESURES_V2.cible },
  retirer: { width: MESURES_V2.cible, height: MESURES_V2.cible, alignItems: 'center', justifyContent: 'center' },
});
