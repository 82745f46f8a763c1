import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useTheme } from '#/design/theme/useTheme';
import { MESURES_V2 } from '#/design/tokens/layout';
import { panel } from '#/features/wallet/cashflow/kit/panel';
import { Skeleton } from '#/ui/skeletons/Skeleton';

export function WalletOverviewSkeleton() {
  const { colors, isDark } = useTheme();
  const { top } = useSafeAreaInsets();
  const tile = [styles.tile, { backgroundColor: isDark ? colors.brand.surface : colors.surfaces.field }];
  return (
    <View style={[styles.page, { backgroundColor: colors.canvas, paddingTop: top + 8 }]} testID="wallet-skeleton">
      <Skeleton height={28} width={180} />
      <View style={panel.between}>
        <Skeleton borderRadius={14} height={28} width={170} />
        <Skeleton height={36} width={36} />
      </View>
      <View style={[panel.centred, styles.stack]}>
        <Skeleton height={11} width={120} />
        <Skeleton height={64} width={220} />
        <Skeleton borderRadius={11} height={22} width={120} />
      </View>
      <View style={panel.between}>
        {[0, 1, 2].map((place) => (
          <View key={place} style={[tile, panel.fill, panel.centred]}>
            <Skeleton borderRadius={16} height={32} width={32} />
            <Skeleton height={13} width={56} />
          </View>
        ))}
      </View>
      <View style={tile}>
        <View style={panel.between}>
          <Skeleton height={11} width={80} />
          <Skeleton height={15} width={70} />
        </View>
        <Skeleton height={8} />
        <View style={panel.between}>
          {(['flex-start', 'flex-end'] as const).map((alignItems) => (
            <View key={alignItems} style={[styles.stack, { alignItems }]}>
              <Skeleton height={11} width={70} />
              <Skeleton height={14} width={90} />
            </View>
          ))}
        </View>
      </View>
      <View style={panel.between}>
        <Skeleton height={12} width={140} />
        <Skeleton height={20} width={60} />
      </View>
      <Skeleton height={11} width={80} />
      {[0, 1, 2, 3].map((place) => (
        <View key={place} style={panel.between}>
          <Skeleton height={40} width={40} />
          <View style={[panel.fill, styles.stack]}>
            <Skeleton height={15} width="70%" />
            <Skeleton height={13} width="40%" />
          </View>
          <Skeleton height={17} width={70} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 14, overflow: 'hidden', paddingHorizontal: MESURES_V2.marge },
  stack: { gap: 8 },
  tile: { gap: 10, padding: 14, borderRadius: radiusV2.group },
});
