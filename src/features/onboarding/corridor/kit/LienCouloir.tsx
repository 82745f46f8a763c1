import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface LienProps {
  libelle: string;
  onPress: () => void;
  desactive?: boolean;
  /** "action" is in full ink and stands at the start of its row. */
  variante?: 'discret' | 'action';
  testID?: string;
}

const VARIANTES = {
  discret: { typo: 'corpsFort', encre: 'texteSecondaire' },
  action: { typo: 'corpsSerreGras', encre: 'texte' },
} as const;

export function LienCouloir({ libelle, onPress, desactive = false, variante = 'discret', testID }: LienProps) {
  const p = useRefonteV2();
  const { typo, encre } = VARIANTES[variante];
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityState={{ disabled: desactive }}
      disabled={desactive}
      noScale
      onPress={desactive ? undefined : onPress}
      style={styles[variante]}
      testID={testID}
    >
      <TexteV2 couleur={desactive ? p.desactive : p[encre]} typo={typo}>
        {libelle}
      </TexteV2>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  discret: { height: MESURES_V2.cible, alignItems: 'center', justifyContent: 'center' },
  action: { minHeight: MESURES_V2.cible, alignItems: 'flex-start', justifyContent: 'center' },
});
