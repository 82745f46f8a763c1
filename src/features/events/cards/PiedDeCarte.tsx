import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { ActionDeCarte } from '#/ui/bars/BandeauV2';
import { LienV2 } from '#/ui/controls/LienV2';

interface PiedDeCarteProps {
  sociale?: ReactNode;
  voirLes?: ActionDeCarte | null;
}

/** Who is there already, and the way to the rest. */
export function PiedDeCarte({ sociale, voirLes }: PiedDeCarteProps) {
  const { texteSecondaire } = useRefonteV2();
  if (!sociale && !voirLes) return null;
  return (
    <View style={styles.pied}>
      {voirLes ? <View style={styles.sociale}>{sociale}</View> : sociale}
      {voirLes ? <LienV2 {...voirLes} couleur={texteSecondaire} icone="chevron-forward" typo="metaFort" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  pied: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, marginTop: ESPACES_V2.ml },
  sociale: { flex: 1 },
});
