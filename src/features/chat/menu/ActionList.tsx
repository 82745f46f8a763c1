import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { spacing } from '#/design/tokens/spacing';
import { fontFamily, fs } from '#/design/tokens/typography';
import { RowSeparator } from '#/ui/legacy/RowSeparator';
import { Text } from '#/ui/text/Text';
import { Pressable } from '#/ui/touch/Pressable';
import type { ActionDuMenu, PillDrawing } from './menuTypes';
import { LARGEUR_MENU, type PlacementSouleve } from './placerMenuSouleve';

interface ActionListProps extends Pick<PillDrawing, 'ancrage' | 'reduceMotion' | 'fond' | 'fondAppui' | 'fermer'> {
  actions: readonly ActionDuMenu[];
  place: PlacementSouleve['menu'] | undefined;
  presence: SharedValue<number>;
  onHeight: (height: number) => void;
  testID: string;
}

const { echelleDepart } = motion.bulle.menu;

/** The rows of the raised menu. */
export function ActionList(props: ActionListProps) {
  const { actions, place, presence, ancrage, reduceMotion, fond, fondAppui, fermer, onHeight, testID } = props;
  const { erreur, texte } = useRefonteV2();
  const arrival = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{ scale: reduceMotion ? 1 : echelleDepart + (1 - echelleDepart) * presence.get() }],
  }));
  const firstDestructive = actions.findIndex(({ destructive }) => destructive);
  const scrolls = place?.defile ?? false;
  const frame = {
    left: place?.x ?? 0,
    top: place?.y ?? 0,
    backgroundColor: fond,
    transformOrigin: `${place?.dessus ? 'bottom' : 'top'} ${ancrage === 'droite' ? 'right' : 'left'}`,
  };
  return (
    <Animated.View style={[styles.list, frame, arrival]}>
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="always"
        overScrollMode="never"
        scrollEnabled={scrolls}
        showsVerticalScrollIndicator={scrolls}
        style={{ maxHeight: place?.hauteur }}
        testID={`${testID}-defilement`}
      >
        <View
          onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
          style={styles.content}
          testID={`${testID}-contenu`}
        >
          {actions.map(({ cle, libelle, icone, geste, destructive }, rank) => (
            <Fragment key={cle}>
              {rank > 0 && rank === firstDestructive ? <RowSeparator /> : null}
              <Pressable
                accessibilityLabel={libelle}
                accessibilityRole="button"
                onPress={() => fermer(geste)}
                style={({ pressed }) => [styles.row, pressed && { backgroundColor: fondAppui }]}
                testID={`${testID}-action-${cle}`}
                unstable_pressDelay={scrolls ? undefined : 0}
              >
                <View style={styles.icon}>{icone}</View>
                <Text color={destructive ? erreur : texte} style={styles.label}>
                  {libelle}
                </Text>
              </Pressable>
            </Fragment>
          ))}
        </View>
      </ScrollView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  list: {
    position: 'absolute',
    width: LARGEUR_MENU,
    borderRadius: radiusV2.sheet,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  content: { paddingVertical: spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 44,
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.sm,
  },
  icon: { width: 24, alignItems: 'center' },
  label: { flex: 1, fontFamily: fontFamily.medium, fontSize: fs(13), letterSpacing: -0.18 },
});
