import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { MarqueCaseV2 } from '#/ui/controls/MarqueCaseV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { RETRAIT } from './retrait';

interface CaseLigneProps {
  cochee: boolean;
  desactivee: boolean;
  libelle: string;
  onPress: () => void;
}

/** A checkbox with its label. */
export function CaseLigne({ cochee, desactivee, libelle, onPress }: CaseLigneProps) {
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: cochee, disabled: desactivee }}
      disabled={desactivee}
      noScale
      onPress={() => onPress()}
      style={styles.ligne}
    >
      <View style={desactivee && styles.eteinte}>
        <MarqueCaseV2 cochee={cochee} />
      </View>
      <TexteV2 style={styles.libelle}>{libelle}</TexteV2>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  ligne: {
    minHeight: MESURES_V2.cible,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    marginHorizontal: RETRAIT,
  },
  eteinte: { opacity: 0.5 },
  libelle: { flex: 1 },
});
