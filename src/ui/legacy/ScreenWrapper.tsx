import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { useColors } from '#/design/theme/useTheme';

interface ScreenWrapperProps {
  children?: ReactNode;
  useSafeArea?: boolean;
  /** All four where it is left out. */
  edges?: readonly Edge[] | undefined;
  style?: StyleProp<ViewStyle>;
}

export function ScreenWrapper({ children, useSafeArea = true, edges, style }: ScreenWrapperProps) {
  const { brand } = useColors();
  const look = [styles.screen, { backgroundColor: brand.dark }, style];
  if (!useSafeArea) return <View style={look}>{children}</View>;
  return (
    <SafeAreaView {...(edges && { edges })} style={look}>
      {children}
    </SafeAreaView>
  );
}

export default ScreenWrapper;

const styles = StyleSheet.create({ screen: { flex: 1 } });
