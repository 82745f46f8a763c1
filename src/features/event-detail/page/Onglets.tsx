import { useTranslation } from 'react-i18next';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { HAUTEURS_V2 } from '#/design/tokens/layout';
import { OngletsV2 } from '#/ui/controls/OngletsV2';
import { estOnglet, type OngletDuDetail, ongletsDuDetail } from './tabs';

/** With the hairline below. */
export const HAUTEUR_ONGLETS = HAUTEURS_V2.onglet + 1;

interface OngletsProps {
  actif: OngletDuDetail;
  onChange: (onglet: OngletDuDetail) => void;
  /** Another copy stands in for this one. */
  masques?: boolean;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

/** The parts of an event's page. A single one needs no row. */
export function Onglets({ actif, onChange, masques = false, style, testID }: OngletsProps) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const onglets = ongletsDuDetail().map(({ cle, libelle }) => ({ cle, libelle: t(libelle) }));
  if (onglets.length < 2) return null;
  return (
    <View
      aria-hidden={masques}
      importantForAccessibility={masques ? 'no-hide-descendants' : 'auto'}
      style={[{ backgroundColor: page }, style]}
      testID={testID}
    >
      <OngletsV2 actif={actif} onChange={(cle) => estOnglet(cle) && onChange(cle)} onglets={onglets} />
    </View>
  );
}
