import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { Touchable } from '#/ui/touch/Touchable';
import { complementDeCible } from './cible';
import { MarqueCaseV2 } from './MarqueCaseV2';

interface CaseV2Props {
  cochee: boolean;
  onChange: (cochee: boolean) => void;
  libelle: string;
}

const MARGE = complementDeCible(COMPOSANTS_V2.caseACocher.taille);

export function CaseV2({ cochee, onChange, libelle }: CaseV2Props) {
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: cochee }}
      hitSlop={MARGE}
      noScale
      onPress={() => onChange(!cochee)}
    >
      <MarqueCaseV2 cochee={cochee} />
    </Touchable>
  );
}
