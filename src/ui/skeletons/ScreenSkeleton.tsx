/*
 * Fills a screen with one of three arrangements of skeletons until its data is there. The variant
 * picks a component from a table, and the screen around it adds the background and takes the full
 * height. The arrangements share one set of styles and hold no state.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { EventCardSkeleton } from './EventCardSkeleton';
import { ProfileHeaderSkeleton } from './ProfileHeaderSkeleton';
import { Skeleton } from './Skeleton';

/**
 * The heading gives no height and so gets the 20 that Skeleton falls back on.
 */
const List = () => (
  <View style={styles.content}>
    <Skeleton style={styles.heading} width="60%" />
    <EventCardSkeleton />
    <EventCardSkeleton />
    <EventCardSkeleton />
    <EventCardSkeleton />
  </View>
);

/**
 * The header stays outside the padded content, so it spans the full width and centres itself
 * there.
 */
const Profile = () => (
  <>
    <ProfileHeaderSkeleton />
    <View style={styles.content}>
      <Skeleton borderRadius={spacing.md} height={56} style={styles.close} />
      <Skeleton borderRadius={spacing.md} height={56} style={styles.close} />
      <Skeleton borderRadius={spacing.md} height={56} style={styles.close} />
    </View>
  </>
);

const Detail = () => (
  <View style={styles.content}>
    <Skeleton height={24} style={styles.close} width="80%" />
    <Skeleton height={16} style={styles.far} width="50%" />
    <Skeleton borderRadius={spacing.base} height={120} style={styles.heading} />
    <Skeleton borderRadius={spacing.base} height={80} style={styles.heading} />
    <Skeleton borderRadius={spacing.base} height={80} />
  </View>
);

const VARIANTS: Record<string, ComponentType> = { list: List, profile: Profile, detail: Detail };

/** A whole screen before its first page of data. */
export function ScreenSkeleton({ variant = 'list' }: { variant?: 'list' | 'profile' | 'detail' }) {
  const { brand } = useColors();
  // The default covers only a variant left out. Null or an unknown name finds nothing in the table
  // and ends up at the list as well. The components live outside the render, so drawing again does
  // not mount them anew.
  const Content = VARIANTS[variant] ?? List;
  return (
    <View style={[styles.screen, { backgroundColor: brand.dark }]}>
      <Content />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { padding: spacing.base },
  close: { marginBottom: spacing.sm },
  heading: { marginBottom: spacing.base },
  far: { marginBottom: spacing.lg },
});
