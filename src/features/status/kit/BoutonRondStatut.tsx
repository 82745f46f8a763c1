import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';
import { ANNEAU_CHOISI, GEOMETRIE_STATUT } from './geometry';

interface BoutonRondStatutProps {
  icone?: string;
  libelle: string;
  onPress: () => void;
  choisi?: boolean;
  desactive?: boolean;
  /** Drawn in place of the icon. */
  enfant?: ReactNode;
  testID?: string;
}

export function BoutonRondStatut({
  icone,
  libelle,
  onPress,
  choisi,
  desactive,
  enfant,
  testID,
}: BoutonRondStatutProps) {
  const p = useRefonteV2();
  const disabled = desactive === true;
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole="button"
      accessibilityState={choisi === undefined ? { disabled } : { selected: choisi, disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.rond,
        { backgroundColor: p.secondaire },
        choisi && { borderWidth: ANNEAU_CHOISI, borderColor: p.texte },
      ]}
      testID={testID}
    >
      {enfant ?? (icone ? <Icon color={disabled ? p.desactive : p.texte} name={icone} size={20} /> : null)}
    </Touchable>
  );
}

const { bouton } = GEOMETRIE_STATUT;

const styles = StyleSheet.create({
  rond: { width: bouton, height: bouton, alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.rond },
});
