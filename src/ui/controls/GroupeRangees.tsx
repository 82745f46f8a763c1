import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

interface GroupeRangeesProps {
  titre?: string;
  /** On a sheet rather than on a page. */
  dansFeuille?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Rows in one rounded box. It decides which of them is the first. */
export function GroupeRangees({ titre, dansFeuille = false, style, children }: GroupeRangeesProps) {
  const set = useRefonteV2();
  const rangees = Children.toArray(children).filter((child): child is ReactElement<{ premiere: boolean }> =>
    isValidElement(child),
  );
  return (
    <View style={style}>
      {titre ? (
        <TexteV2 accessibilityRole="header" couleur={set.texteTertiaire} style={styles.titre} typo="libelle">
          {titre}
        </TexteV2>
      ) : null}
      <View style={[styles.groupe, { backgroundColor: dansFeuille ? set.surFeuille : set.carte }]}>
        {rangees.map((rangee, index) => cloneElement(rangee, { premiere: index === 0 }))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  titre: { marginBottom: ESPACES_V2.m },
  groupe: { borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous', overflow: 'hidden' },
});
