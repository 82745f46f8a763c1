import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';

/** Between two posts of a list. */
export function FiletPublications() {
  const { filet } = useRefonteV2();
  return <View style={{ height: 1, backgroundColor: filet }} />;
}
