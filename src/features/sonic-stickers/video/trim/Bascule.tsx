/*
 * A chip that acts as an on/off switch, with an optional icon before its label. It keeps no state:
 * `actif` decides the colours and what a screen reader hears, and a press only tells the parent,
 * which must pass the new value back.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { complementDeCible } from '#/ui/controls/cible';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface BasculeProps {
  icone?: string;
  libelle: string;
  /**
   * Read out instead of the visible label when that is too short to be understood alone.
   */
  libelleA11y?: string;
  actif: boolean;
  onPress: () => void;
}

/**
 * Extends the touch area above and below only, so chips side by side do not reach into each other.
 */
const REACH = complementDeCible(HAUTEURS_V2.boutonPetit);
const ABOVE_AND_BELOW = { top: REACH, bottom: REACH };

export const Bascule = memo(function Bascule({ icone, libelle, libelleA11y, actif, onPress }: BasculeProps) {
  const { encre, surEncre, secondaire, texte } = useRefonteV2();
  // Text and icon share this colour, which must change along with the background to stay legible.
  const ink = actif ? surEncre : texte;
  return (
    <Touchable
      accessibilityLabel={libelleA11y ?? libelle}
      accessibilityRole="switch"
      accessibilityState={{ checked: actif }}
      hitSlop={ABOVE_AND_BELOW}
      onPress={() => onPress()}
      style={[styles.chip, { backgroundColor: actif ? encre : secondaire }]}
    >
      {icone ? <Icon color={ink} name={icone} size={14} /> : null}
      <TexteV2 couleur={ink} typo="boutonPetit">
        {libelle}
      </TexteV2>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    minHeight: HAUTEURS_V2.boutonPetit,
    paddingHorizontal: ESPACES_V2.l,
    borderRadius: RAYONS_V2.bouton,
    borderCurve: 'continuous',
  },
});
