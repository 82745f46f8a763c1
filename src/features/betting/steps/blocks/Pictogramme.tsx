import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon } from '#/ui/icon/Icon';
import { cercleDeTete, TeteDeResultat } from './TeteDeResultat';

export function Pictogramme({ icone }: { icone: string }) {
  const p = useRefonteV2();
  return (
    <TeteDeResultat>
      <View aria-hidden style={[cercleDeTete, { backgroundColor: p.secondaire }]}>
        <Icon color={p.texte} name={icone} size={22} />
      </View>
    </TeteDeResultat>
  );
}
