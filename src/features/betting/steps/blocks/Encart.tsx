import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface EncartProps {
  texte: string;
  icone?: string;
  lien?: { libelle: string; onPress: () => void } | undefined;
  testID?: string;
}

const AUTOUR_DU_LIEN = { top: 12, bottom: 12, left: 8, right: 8 };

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
          <Touchable
            accessibilityLabel={lien.libelle}
            accessibilityRole="link"
            containerStyle={styles.lien}
            haptic="none"
            hitSlop={AUTOUR_DU_LIEN}
            noScale
            onPress={lien.onPress}
          >
            <TexteV2 couleur={p.vertTexte} typo="metaGras">
              {lien.libelle}
            </TexteV2>
          </Touchable>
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
