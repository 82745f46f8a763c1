/*
 * Puts the presentation primitives on one scrolling page where they can be tried by hand. The
 * scroll position travels through a shared value from the list to `BlurHeader`, so the header
 * follows without rendering the page again. The counter and the refresh spinner are ordinary
 * state, and the sheet is driven through a ref. The header floats over the list, which is why its
 * height and the list's top padding have to be changed together.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useColors, useTypography } from '#/design/theme/useTheme';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { showAlert } from '#/ui/dialogs/showAlert';
import { ScreenWrapper } from '#/ui/legacy/ScreenWrapper';
import { LiveNumber } from '#/ui/motion/LiveNumber';
import { SignaturePressable, type SignaturePressableProps } from '#/ui/motion/SignaturePressable';
import { type PoigneeDeSheet, Sheet } from '#/ui/sheets/Sheet';
import { Text } from '#/ui/text/Text';
import { BlurHeader } from './BlurHeader';
import { HeroTransition } from './HeroTransition';
import { Material } from './Material';
import { PullToRefresh } from './PullToRefresh';

/**
 * Each name serves as React key, label and `haptic` value, so the entries must be distinct and
 * accepted by `SignaturePressable`.
 */
const HAPTICS = ['tap', 'select', 'emphasis', 'success', 'warning', 'error'] as const;
/**
 * Nothing is fetched on this page; the delay stands for the time a real refresh would take.
 */
const REFRESH_MS = 1500;

/**
 * Children follow the title directly and bring their own spacing; the section adds just a margin
 * below itself and one under the title.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  const { text } = useColors();
  const { typeScale } = useTypography();
  return (
    <View style={styles.section}>
      <Text color={text.muted} style={[typeScale.body, styles.sectionTitle]}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * Borrowing the two press props from `SignaturePressableProps` keeps their types in step with that
 * component.
 */
interface DemoButtonProps extends Pick<SignaturePressableProps, 'haptic' | 'onPress'> {
  title: string;
  label: string;
  ground: string;
  ink: string;
}

/**
 * `title` is what is drawn and `label` is what assistive technology announces, so the two may
 * differ: "+137" is read as "Increment counter". The `press` rest carries `haptic` and `onPress`
 * through; a caller that gives no `haptic` leaves the choice to `SignaturePressable`.
 */
function DemoButton({ title, label, ground, ink, ...press }: DemoButtonProps) {
  const { typeScale } = useTypography();
  return (
    <SignaturePressable {...press} accessibilityLabel={label} style={[styles.button, { backgroundColor: ground }]}>
      <Text color={ink} style={typeScale.body}>
        {title}
      </Text>
    </SignaturePressable>
  );
}

/** The presentation primitives at work. */
export default function PrimitivesDemoScreen() {
  const { brand, signature, text } = useColors();
  const { typeScale } = useTypography();
  // One value with one writer, the scroll handler, and one reader, the header. Replacing it with
  // state would render the whole page on each scroll event.
  const scrollY = useSharedValue(0);
  // Raised with an updater function, so presses that land before the next render still add up: ten
  // of them give 1370.
  const [counter, setCounter] = useState(0);
  const [refreshing, setRefreshing] = useState(false);
  // Null until the sheet is mounted, hence the optional call in the button that opens it.
  const sheet = useRef<PoigneeDeSheet>(null);
  // Runs as a worklet on the UI thread, which is why it writes to a shared value and touches no
  // React state.
  const onScroll = useAnimatedScrollHandler((event) => scrollY.set(event.contentOffset.y));
  // `refreshing` has to turn true at once, because the native control is controlled: it shows what
  // the prop says, not what the finger did.
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), REFRESH_MS);
  };

  // The header comes before the list in the tree, so by default the list would be painted over it;
  // the `zIndex` in its style brings it forward. The sheet sits outside the scroll view, so it is
  // placed against the screen and doesn't scroll away with the content.
  return (
    <ScreenWrapper>
      <BlurHeader scrollY={scrollY} style={styles.header}>
        <Text accessibilityRole="header" color={text.main} style={typeScale.title}>
          Primitives Demo
        </Text>
      </BlurHeader>
      <Animated.ScrollView
        contentContainerStyle={styles.content}
        onScroll={onScroll}
        refreshControl={<PullToRefresh onRefresh={refresh} refreshing={refreshing} />}
        scrollEventThrottle={16}
        testID="primitives-demo-screen"
      >
        <Section title="Material">
          <View style={styles.materials}>
            <Material style={styles.surface} variant="ultraThin">
              <Text color={text.main} style={styles.padded}>
                ultraThin
              </Text>
            </Material>
            <Material style={styles.surface} variant="thick">
              <Text color={text.main} style={styles.padded}>
                thick
              </Text>
            </Material>
          </View>
        </Section>
        <Section title="LiveNumber">
          <LiveNumber textStyle={[typeScale.title, styles.counter]} value={counter} />
          <DemoButton
            ground={signature.subtle}
            ink={signature.textOnDark}
            label="Increment counter"
            onPress={() => setCounter((latest) => latest + 137)}
            title="+137"
          />
        </Section>
        <Section title="HeroTransition (visual on push only)">
          <HeroTransition style={[styles.surface, { backgroundColor: brand.elevated }]} tag="demo-hero">
            <Text color={text.main} style={[typeScale.body, styles.padded]}>
              sharedTransitionTag = demo-hero
            </Text>
          </HeroTransition>
        </Section>
        <Section title="Sheet">
          <DemoButton
            ground={brand.accent}
            ink={text.inverse}
            label="Open sheet"
            onPress={() => sheet.current?.expand()}
            title="Open sheet"
          />
        </Section>
        <Section title="SignaturePressable haptic variants">
          <View style={styles.haptics}>
            {HAPTICS.map((haptic) => (
              <DemoButton
                ground={brand.surface}
                haptic={haptic}
                ink={text.main}
                key={haptic}
                label={`Haptic ${haptic}`}
                onPress={() => showAlert(`Haptic: ${haptic}`)}
                title={`haptic: ${haptic}`}
              />
            ))}
          </View>
        </Section>
      </Animated.ScrollView>
      <Sheet ref={sheet} snapPoints={['50%', '90%']} testID="primitives-demo-sheet">
        <View style={styles.sheet}>
          <Text color={text.main} style={typeScale.title}>
            Hello sheet
          </Text>
          <Text color={text.muted} style={typeScale.body}>
            Detents: 50% / 90%. Drag the handle, swipe down to close.
          </Text>
        </View>
      </Sheet>
    </ScreenWrapper>
  );
}

/**
 * Typed `as const` so that `borderCurve` stays the literal `continuous` when spread into the
 * styles; widened to `string` it would no longer match the style type.
 */
const rounded = { borderRadius: borderRadius.md, borderCurve: 'continuous' } as const;

/**
 * The header covers the top 80 points and the content starts at 96, which leaves 16 points clear
 * at rest. `surface` needs `overflow: 'hidden'` for its children to be cut to the rounded corners.
 */
const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: 80,
    justifyContent: 'flex-end',
    paddingHorizontal: spacing.base,
    paddingBottom: spacing.md,
  },
  content: { padding: spacing.base, paddingTop: 96 },
  section: { marginBottom: spacing.xl },
  sectionTitle: { marginBottom: spacing.sm },
  surface: { ...rounded, overflow: 'hidden' },
  materials: { gap: spacing.sm },
  padded: { padding: spacing.md },
  counter: { marginBottom: spacing.sm },
  button: {
    ...rounded,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.base,
  },
  haptics: { gap: spacing.sm },
  sheet: { gap: spacing.md, padding: spacing.lg },
});
