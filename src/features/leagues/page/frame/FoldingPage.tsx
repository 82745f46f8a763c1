import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { BANNIERE_LIGUE } from '#/features/leagues/page/banner/bannerMeasures';
import { ScreenStatusBar } from '#/ui/navigation/ScreenStatusBar';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { FoldingContext } from './folding';

interface Props {
  banner: (offset: SharedValue<number>) => ReactNode;
  tabs: ReactNode;
  refresh: () => Promise<unknown>;
  /** Holds one `LeagueList`. */
  children: ReactNode;
}

/** A banner that slides away with the list under it, down to its header row and the tabs. */
export function FoldingPage({ banner, tabs, refresh, children }: Props) {
  const { page } = useRefonteV2();
  const { height } = useWindowDimensions();
  const folded = useSafeAreaInsets().top + BANNIERE_LIGUE.entete;
  const pinned = folded + (tabs ? MESURES_V2.cible : 0);
  const [range, setRange] = useState(BANNIERE_LIGUE.complete);
  const offset = useSharedValue(0);
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: -offset.get() }] }));
  return (
    <View style={[styles.page, { backgroundColor: page }]} testID="ligue-ecran">
      <ScreenStatusBar style="light" />
      <Animated.View pointerEvents="box-none" style={[styles.head, slide]}>
        <View
          onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setRange(layout.height - folded)}
          style={styles.through}
        >
          {banner(offset)}
        </View>
        {tabs}
      </Animated.View>
      <KeyboardSafeView style={{ paddingTop: pinned }}>
        <FoldingContext value={{ offset, range, room: height - pinned, refresh }}>{children}</FoldingContext>
      </KeyboardSafeView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  head: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  through: { pointerEvents: 'box-none' },
});
