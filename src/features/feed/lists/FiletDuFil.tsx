import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';

export function FiletDuFil() {
  const { filet } = useRefonteV2();
  return <View style={{ height: 1.5, backgroundColor: filet }} />;
}
