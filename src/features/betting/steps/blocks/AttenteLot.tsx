import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { pointilles } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { cercleDeTete, TeteDeResultat } from './TeteDeResultat';

/** The bet waits until enough others make a group with it. */
export function AttenteLot() {
  const p = useRefonteV2();
  return (
    <TeteDeResultat>
      <View aria-hidden style={[cercleDeTete, pointilles(p.texteTertiaire)]}>
        <Icon color={p.texte} name="hourglass-outline" size={22} />
      </View>
    </TeteDeResultat>
  );
}
