import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon } from '#/ui/icon/Icon';

const COTE = 20;

/** The mark of a chosen row; the other rows keep its room. */
export function Coche({ choisie }: { choisie: boolean }) {
  const { texte } = useRefonteV2();
  return choisie ? <Icon color={texte} name="checkmark" size={COTE} /> : <View style={{ width: COTE, height: COTE }} />;
}
