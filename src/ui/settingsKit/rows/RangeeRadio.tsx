import { RadioDessinee } from '#/ui/controls/RadioDessinee';
import { Touchable } from '#/ui/touch/Touchable';
import { RowFrame, spokenRow } from './RowFrame';

interface RangeeRadioProps {
  libelle: string;
  sousTexte?: string | undefined;
  choisi: boolean;
  onPress: () => void;
  premiere?: boolean;
  testID?: string;
}

/** One answer of a single choice, on a sheet. */
export const RangeeRadio = ({ libelle, sousTexte, choisi, onPress, premiere = false, testID }: RangeeRadioProps) => (
  <Touchable
    accessibilityLabel={spokenRow(libelle, sousTexte)}
    accessibilityRole="radio"
    accessibilityState={{ checked: choisi }}
    noScale
    onPress={() => onPress()}
    testID={testID}
  >
    <RowFrame libelle={libelle} premiere={premiere} sousTexte={sousTexte}>
      <RadioDessinee choisie={choisi} />
    </RowFrame>
  </Touchable>
);
