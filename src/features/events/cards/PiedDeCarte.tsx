import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { ActionDeCarte } from './BandeauV2';

interface PiedDeCarteProps {
  sociale?: ReactNode;
  voirLes?: ActionDeCarte | null;
}

const ZONE_DU_LIEN = { top: 12, bottom: 12, left: 8, right: 8 };

/** Who is there already, and the way to the rest. */
export function PiedDeCarte({ sociale, voirLes }: PiedDeCarteProps) {
  const { texteSecondaire } = useRefonteV2();
  if (!sociale && !voirLes) return null;
  return (
    <View style={styles.pied}>
      <View style={styles.sociale}>{sociale}</View>
      {voirLes ? (
        <Touchable
          accessibilityLabel={voirLes.libelle}
          haptic="none"
          hitSlop={ZONE_DU_LIEN}
          onPress={() => voirLes.onPress()}
          style={styles.lien}
        >
          <TexteV2 couleur={texteSecondaire} typo="metaFort">
            {voirLes.libelle}
          </TexteV2>
          <Icon color={texteSecondaire} name="chevron-forward" size={14} />
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  pied: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, marginTop: ESPACES_V2.ml },
  sociale: { flex: 1 },
  lien: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs },
});
