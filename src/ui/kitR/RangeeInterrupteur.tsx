/*
 * Draws a row with a title, an optional description and an Interrupteur at its end. Touchable
 * carries the role, the state and the press, because the picture of the switch is hidden from
 * screen readers. The parent holds actif, so the knob moves only once the new value comes back.
 */
import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS } from '#/design/tokens/layout';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import { Interrupteur } from './Interrupteur';

interface RangeeInterrupteurProps {
  titre: string;
  /**
   * Read out after the title, as in "Title. Description". An empty one is neither drawn nor read.
   */
  description?: string | undefined;
  actif: boolean;
  /**
   * Receives the value wanted, not the present one: when actif is true, a press sends false.
   */
  onChange: (actif: boolean) => void;
  desactive?: boolean | undefined;
  testID?: string | undefined;
}

/** A setting: the whole row is its switch. */
export function RangeeInterrupteur({
  titre,
  description,
  actif,
  onChange,
  desactive = false,
  testID,
}: RangeeInterrupteurProps) {
  const set = useRefonte();
  return (
    <Touchable
      accessibilityLabel={description ? `${titre}. ${description}` : titre}
      accessibilityRole="switch"
      accessibilityState={{ checked: actif, disabled: desactive }}
      disabled={desactive}
      noScale
      onPress={() => onChange(!actif)}
      style={styles.rangee}
      testID={testID}
    >
      <View style={styles.textes}>
        <TexteR couleur={desactive ? set.desactive : set.texte} typo="bouton">
          {titre}
        </TexteR>
        {description ? (
          <TexteR couleur={set.texteSecondaire} style={styles.description} typo="meta">
            {description}
          </TexteR>
        ) : null}
      </View>
      <Interrupteur actif={actif} />
    </Touchable>
  );
}

/**
 * The height is a minimum, so a description that wraps makes the row grow. The texts take the
 * width that is left and may shrink, which keeps the switch inside the row.
 */
const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES.lx,
    minHeight: HAUTEURS.rangeeReglage,
    paddingVertical: ESPACES.ml,
    paddingHorizontal: ESPACES.l,
  },
  textes: { flex: 1, minWidth: 0 },
  description: { marginTop: ESPACES.micro },
});
