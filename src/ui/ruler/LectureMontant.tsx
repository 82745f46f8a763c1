import { StyleSheet } from 'react-native';
import { type Store, useStore } from '#/core/createStore';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RoleV2 } from '#/design/tokens/textRoles';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { HAUTEUR_DU_MONTANT, UNITE } from './readOut';

interface ChiffresProps {
  courant: Store<number>;
  typo: RoleV2;
  couleur: string;
  gain: boolean;
}

/** All that is drawn again at each notch. */
function Chiffres({ courant, typo, couleur, gain }: ChiffresProps) {
  return (
    <TexteV2 couleur={couleur} numberOfLines={1} typo={typo}>
      {formatZuv(useStore(courant) * 100, { unite: false, signe: gain })}
    </TexteV2>
  );
}

interface Props extends Omit<ChiffresProps, 'couleur'> {
  desactive: boolean;
  onPress?: () => void;
}

/** The amount over the band. A tap lets the member type it. */
export function LectureMontant({ courant, typo, gain, desactive, onPress }: Props) {
  const set = useRefonteV2();
  return (
    <Touchable
      accessibilityRole="none"
      containerStyle={styles.place}
      disabled={!onPress}
      // The link below the band does the same for the keyboard.
      horsTabulation
      noScale
      onPress={onPress}
      style={styles.row}
    >
      <Chiffres courant={courant} couleur={desactive ? set.desactive : set.texte} gain={gain} typo={typo} />
      <TexteV2 couleur={desactive ? set.desactive : set.texteTertiaire} typo="unite">
        {UNITE}
      </TexteV2>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center' },
  row: {
    minHeight: HAUTEUR_DU_MONTANT,
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'center',
    gap: 6,
  },
});
