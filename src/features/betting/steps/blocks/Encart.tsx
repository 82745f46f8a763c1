import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { LienV2 } from '#/ui/controls/LienV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface EncartProps {
  texte: string;
  icone?: string;
  lien?: { libelle: string; onPress: () => void } | undefined;
  testID?: string;
}

/** Something to know before going on. */
export function Encart({ texte, icone = 'information-circle-outline', lien, testID }: EncartProps) {
  const p = useRefonteV2();
  return (
    <View accessibilityLiveRegion="polite" style={[styles.encart, { backgroundColor: p.surFeuille }]} testID={testID}>
      <Icon color={p.texteSecondaire} name={icone} size={16} />
      <View style={styles.textes}>
        <TexteV2 couleur={p.texteSecondaire} typo="meta">
          {texte}
        </TexteV2>
        {lien ? (
          <LienV2
            {...lien}
            accessibilityRole="link"
            containerStyle={styles.lien}
            couleur={p.texte}
            noScale
            typo="metaGras"
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  encart: {
    flexDirection: 'row',
    gap: ESPACES_V2.m,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.champ,
    borderCurve: 'continuous',
  },
  textes: { flex: 1, gap: ESPACES_V2.s },
  lien: { alignSelf: 'flex-start' },
});
