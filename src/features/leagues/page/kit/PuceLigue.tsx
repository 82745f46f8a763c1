import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  libelle?: string;
  icone?: string;
  choisie: boolean;
  onPress: () => void;
  accessibilityLabel?: string;
  testID?: string;
}

const REACH = { top: 4, bottom: 4 };

export function PuceLigue({ libelle, icone, choisie, onPress, accessibilityLabel = libelle, testID }: Props) {
  const p = useRefonteV2();
  const ink = choisie ? p.surEncre : p.texteSecondaire;
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ selected: choisie }}
      hitSlop={REACH}
      onPress={() => onPress()}
      style={[styles.chip, !libelle && styles.square, { backgroundColor: choisie ? p.encre : p.secondaire }]}
      testID={testID}
    >
      {icone ? <Icon color={ink} name={icone} size={18} /> : null}
      {libelle ? (
        <TexteV2 couleur={ink} numberOfLines={1} typo={choisie ? 'puceChoisie' : 'puce'}>
          {libelle}
        </TexteV2>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.s,
    minHeight: HAUTEURS_V2.bouton,
    paddingHorizontal: COMPOSANTS_V2.puce.rembourrage,
    borderRadius: RAYONS_V2.puce,
    borderCurve: 'continuous',
  },
  square: { width: HAUTEURS_V2.bouton, paddingHorizontal: 0 },
});
