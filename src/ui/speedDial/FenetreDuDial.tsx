/*
 * Shows the actions of the speed dial in a modal, as a column above the button with a veil behind
 * it. One shared progression drives both: it moves, scales and fades the column and sets the
 * opacity of the veil. The column is measured first, because its path starts from the button's
 * centre and depends on its size. The caller owns the progression and learns through callbacks
 * when the window is shown, measured, pressed or asked to close.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { spacing } from '#/design/tokens/spacing';
import { Modal } from '#/ui/sheets/Modal';
import { Pressable } from '#/ui/touch/Pressable';
import { BAS, DROITE, FAB_SIZE, type StyleAnime } from './BoutonDuDial';
import { DialAction, type SpeedDialItem } from './DialAction';
import { geometrieFenetre } from './speedDialFenetre';

/**
 * Moves the column in from the button's right edge, so that discs in boxes of 44 stand centred
 * over a button of 56: 28 - 22 = 6.
 */
const RETRAIT = 6;
/** From the right edge and the bottom of the column to the centre of the button. */
const CENTRE_FAB_DEPUIS_DROITE = FAB_SIZE / 2 - RETRAIT;
/**
 * The column ends at BAS + 56 + spacing.md and the button's centre lies at BAS + 28, which leaves
 * spacing.md + 28. This must change together with the bottom of the anchor.
 */
const CENTRE_FAB_SOUS_LA_COLONNE = spacing.md + FAB_SIZE / 2;

interface FenetreDuDialProps {
  progression: SharedValue<number>;
  /**
   * Goes on the anchor and not on the column: in one style list a second transform would replace
   * the first instead of adding to it.
   */
  decalage: StyleAnime;
  actions: readonly SpeedDialItem[];
  palette: RefonteV2Colors | undefined;
  voile: string;
  libelle: string | undefined;
  libelleDuVoile: string | undefined;
  /** Whether its actions can be pressed. */
  active: boolean;
  onAffichee: () => void;
  /**
   * Gets false as long as the column has no width or no height, as with an empty list of actions.
   */
  onMesuree: (mesuree: boolean) => void;
  onAction: (action: SpeedDialItem) => void;
  /**
   * Reached by a press on the veil and by the system's request to close, such as the back button
   * on Android.
   */
  onFermer: () => void;
  /** The button, over the veil. */
  children: ReactNode;
}

/** The window that grows out of the button. */
export function FenetreDuDial(props: FenetreDuDialProps) {
  const { progression, decalage, actions, palette, voile, libelle, libelleDuVoile, active } = props;
  const { onAffichee, onMesuree, onAction, onFermer, children } = props;
  const { t } = useTranslation();
  const largeur = useSharedValue(0);
  const hauteur = useSharedValue(0);

  // Layout sizes leave transforms out, so the scale of the running animation does not disturb the
  // measure.
  const mesurer = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    largeur.set(layout.width);
    hauteur.set(layout.height);
    onMesuree(layout.width > 0 && layout.height > 0);
  };
  const eventail = useAnimatedStyle(() => {
    const l = largeur.get();
    const h = hauteur.get();
    // The origin counts from the column's top left corner. A column 200 wide and 150 high puts the
    // button's centre at x = 200 - 22 = 178 and y = 150 + spacing.md + 28, below the column.
    const origineX = l - CENTRE_FAB_DEPUIS_DROITE;
    const origineY = h + CENTRE_FAB_SOUS_LA_COLONNE;
    const { translateX, translateY, scale, opacite } = geometrieFenetre(
      progression.get(),
      l,
      h,
      origineX,
      origineY,
      FAB_SIZE,
    );
    // The moves stand before the scale, so they stay in full points; the other way round they
    // would shrink with it.
    return { opacity: opacite, transform: [{ translateX }, { translateY }, { scale }] };
  });
  const fondu = useAnimatedStyle(() => ({ opacity: progression.get() }));

  // The modal is visible for as long as this component is mounted, so closing means that the
  // caller takes it away. Its own animation is off because the progression does that work.
  return (
    <Modal
      accessibilityLabel={libelle}
      animationType="none"
      hardwareAccelerated
      onRequestClose={onFermer}
      onShow={onAffichee}
      transparent
      visible
    >
      <Animated.View
        style={[styles.ancre, decalage, { pointerEvents: active ? 'box-none' : 'none' }]}
        testID="speed-dial-colonne"
      >
        <Animated.View
          onLayout={mesurer}
          style={[styles.colonne, palette && styles.colonneV2, eventail]}
          testID="speed-dial-eventail"
        >
          {actions.map((action) => (
            <DialAction action={action} key={action.id} onActionPress={onAction} palette={palette} />
          ))}
        </Animated.View>
      </Animated.View>
      {children}
      <Pressable
        accessibilityLabel={libelleDuVoile ?? t('common.close')}
        accessibilityRole="button"
        onPress={onFermer}
        style={styles.voile}
      >
        <Animated.View style={[styles.teinte, { backgroundColor: voile }, fondu]} testID="speed-dial-voile" />
      </Pressable>
    </Modal>
  );
}

/**
 * The veil comes last in the tree and would cover the column without the lower zIndex, 12 against
 * 13.
 */
const styles = StyleSheet.create({
  ancre: { position: 'absolute', right: DROITE + RETRAIT, bottom: BAS + FAB_SIZE + spacing.md, zIndex: 13 },
  // The first action is the nearest to the button.
  colonne: { flexDirection: 'column-reverse', alignItems: 'flex-end', gap: spacing.base },
  colonneV2: { gap: 12 },
  voile: { ...StyleSheet.absoluteFill, zIndex: 12 },
  teinte: { flex: 1 },
});
