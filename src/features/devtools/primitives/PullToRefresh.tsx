/*
 * Colours React Native's refresh control from the theme.
 */
import { RefreshControl, type RefreshControlProps } from 'react-native';
import { useColors } from '#/design/theme/useTheme';

/** For the `refreshControl` of a scroll view. */
export function PullToRefresh(props: RefreshControlProps) {
  // The colours come after the spread, so a caller can't override them. Android reads `colors`,
  // iOS `tintColor`.
  const { brand, signature } = useColors();
  return (
    <RefreshControl
      {...props}
      colors={[signature.line]}
      progressBackgroundColor={brand.surface}
      tintColor={signature.line}
    />
  );
}
