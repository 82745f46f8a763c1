import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { OptimizedImage } from '#/ui/images/OptimizedImage';

interface Props {
  uri: string | null | undefined;
  width: number;
  height: number;
}

/** Keeps its place without a picture. */
export function EventThumbnail({ uri, width, height }: Props) {
  const { piste } = useRefonteV2();
  return (
    <View aria-hidden style={[styles.box, { width, height, backgroundColor: piste }]}>
      {uri ? <OptimizedImage height={height} uri={uri} width={width} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ box: { borderRadius: RAYONS_V2.pastille, overflow: 'hidden' } });
