import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { OngletsV2, type OngletV2 } from '#/ui/controls/OngletsV2';
import { EchelleFixe } from '#/ui/text/textScale';

interface Props {
  onglets: readonly OngletV2[];
  actif: string;
  onChange: (cle: string) => void;
}

export const OngletsLigue = memo(function OngletsLigue(props: Props) {
  return (
    <View style={[styles.strip, { backgroundColor: useRefonteV2().page }]}>
      <EchelleFixe>
        <OngletsV2 {...props} prefixeTestID="ligue-onglet-" serres suitLActif />
      </EchelleFixe>
    </View>
  );
});

// The tabs' targets reach above their strip.
const styles = StyleSheet.create({ strip: { paddingTop: MESURES_V2.cible - HAUTEURS_V2.onglet } });
