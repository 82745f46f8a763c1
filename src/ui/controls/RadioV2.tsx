import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { Touchable } from '#/ui/touch/Touchable';
import { complementDeCible } from './cible';
import { RadioDessinee } from './RadioDessinee';

interface RadioV2Props {
  choisi: boolean;
  onPress: () => void;
  libelle: string;
}

const MARGE = complementDeCible(COMPOSANTS_V2.radio.taille);

export const RadioV2 = ({ choisi, onPress, libelle }: RadioV2Props) => (
  <Touchable
    accessibilityLabel={libelle}
    accessibilityRole="radio"
    accessibilityState={{ checked: choisi }}
    hitSlop={MARGE}
    noScale
    onPress={() => onPress()}
  >
    <RadioDessinee choisie={choisi} />
  </Touchable>
);
