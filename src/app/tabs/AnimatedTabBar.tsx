import { useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { NAV_BAR_METRICS } from '#/design/palette/navBar';
import { useTheme } from '#/design/theme/useTheme';
import { AnimatedTab } from './AnimatedTab';
import { formeDeLaPastille } from './barShape';
import { barStyles } from './barStyles';
import type { TabDescriptor } from './tabs';

interface Props {
  tabs: readonly TabDescriptor[];
  /** The place of the highlight, in tabs. */
  scrollOffset: SharedValue<number>;
  onTabPress: (index: number) => void;
  currentPage?: number;
  unreadCount?: number;
  style?: StyleProp<ViewStyle>;
}

const BORDS = 2 * (NAV_BAR_METRICS.margeLaterale + NAV_BAR_METRICS.retraitPastille);

/** The floating bar. It knows its tabs and nothing of the navigation. */
export default function AnimatedTabBar({
  tabs,
  scrollOffset,
  onTabPress,
  currentPage = 0,
  unreadCount = 0,
  style,
}: Props) {
  const { colors, isDark } = useTheme();
  const styles = barStyles(colors, isDark);
  const count = Math.max(tabs.length, 1);
  const window = useWindowDimensions();
  const [largeur, setLargeur] = useState((window.width - BORDS) / count);
  const largeurOngletSV = useSharedValue(largeur);
  const mesurer = ({ nativeEvent }: LayoutChangeEvent) => {
    const mesuree = nativeEvent.layout.width / count;
    setLargeur(mesuree);
    largeurOngletSV.set(mesuree);
  };
  const pastille = useAnimatedStyle(() => {
    const { translateX, scaleX, scaleY } = formeDeLaPastille(scrollOffset.get(), largeurOngletSV.get());
    return { transform: [{ translateX }, { scaleX }, { scaleY }] };
  });
  return (
    <View style={[styles.bar, style]}>
      <Animated.View style={[styles.pill, { width: largeur }, pastille]} />
      <View accessibilityRole="tablist" onLayout={mesurer} style={styles.row}>
        {tabs.map((tab, index) => (
          <AnimatedTab
            key={tab.key}
            tab={tab}
            index={index}
            totalTabs={tabs.length}
            scrollOffset={scrollOffset}
            onPress={onTabPress}
            badge={tab.showBadge ? unreadCount : undefined}
            isActive={index === currentPage}
            colors={colors}
            styles={styles}
          />
        ))}
      </View>
    </View>
  );
}
