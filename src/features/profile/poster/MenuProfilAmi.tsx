import { type ComponentRef, Fragment, useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { withAlpha } from '#/design/images/withAlpha';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { obsidienneDark, obsidienneLight } from '#/design/palette/obsidian';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { CHOIX_A_TRANCHER, PROFIL_VERRE } from '#/design/tokens/surfaceColors';
import { Icon } from '#/ui/icon/Icon';
import { useRetourMateriel } from '#/ui/navigation/useRetourMateriel';
import { GardeDArrivee } from '#/ui/sheets/GardeDArrivee';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Pressable } from '#/ui/touch/Pressable';

export interface EntreeMenuProfil {
  cle: string;
  libelle: string;
  icone: string;
  onPress: () => void;
  /** Commits the member, as blocking does. */
  engage?: boolean;
}

interface Props {
  visible: boolean;
  top: number;
  onClose: () => void;
  entrees: readonly EntreeMenuProfil[];
  suiviParLecteur?: boolean;
}

const { fast, instant, repliMenu } = motion.duration;
const opening = (isReduced: boolean) => ({ duration: isReduced ? instant : fast, easing: Easing.out(Easing.quad) });
const closing = (isReduced: boolean) => ({ duration: isReduced ? instant : repliMenu, easing: Easing.in(Easing.quad) });

export const surfaceMenuSouleve = ({ sombre }: RefonteV2Colors) =>
  (sombre ? obsidienneDark : obsidienneLight).sheet.elevated;

/** Just under the poster's round buttons. */
export const useMenuTop = () => useSafeAreaInsets().top + ESPACES_V2.m + PROFIL_VERRE.bouton + ESPACES_V2.m;

function Entry({ entry, place, takesFocus }: { entry: EntreeMenuProfil; place: number; takesFocus: boolean }) {
  const { erreur, secondaire, texte, texteSecondaire } = useRefonteV2();
  const isReduced = useMouvementReduit();
  const row = useRef<ComponentRef<typeof View>>(null);
  const shown = useSharedValue(0);
  const isRed = entry.engage && CHOIX_A_TRANCHER.menusAppuiLongRouges;

  useEffect(() => {
    shown.set(withDelay(isReduced ? 0 : place * motion.menu.cascade, withTiming(1, opening(isReduced))));
  }, [shown, place, isReduced]);
  useEffect(() => {
    if (!takesFocus || !row.current) return;
    // Browsers have no such event, and phones no focus for a row.
    AccessibilityInfo.sendAccessibilityEvent?.(row.current, 'focus');
    row.current.focus();
  }, [takesFocus]);
  const arrival = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: isReduced ? 0 : 6 * (1 - shown.get()) }],
  }));

  return (
    <Animated.View style={arrival}>
      <Pressable
        accessibilityLabel={entry.libelle}
        accessibilityRole="menuitem"
        onPress={() => entry.onPress()}
        ref={row}
        style={({ pressed }) => [styles.entry, pressed && { backgroundColor: secondaire }]}
        testID={`menu-profil-ami-${entry.cle}`}
      >
        <Icon color={isRed ? erreur : texteSecondaire} name={entry.icone} size={22} />
        <TexteV2
          couleur={isRed ? erreur : texte}
          maxFontSizeMultiplier={1.35}
          numberOfLines={1}
          style={styles.label}
          typo="corpsSerreFort"
        >
          {entry.libelle}
        </TexteV2>
      </Pressable>
    </Animated.View>
  );
}

function Layer({ visible, top, onClose, entrees, suiviParLecteur = false, onGone }: Props & { onGone: () => void }) {
  const colors = useRefonteV2();
  const isReduced = useMouvementReduit();
  const shown = useSharedValue(0);
  const isFollowed = suiviParLecteur && visible;
  const firstCommitting = entrees.findIndex(({ engage }) => engage);
  const shadow = colors.sombre ? withAlpha(colors.page, 0.5) : withAlpha(colors.texte, 0.22);

  useRetourMateriel(visible, onClose);
  useEffect(() => {
    const leave = (isFinished?: boolean) => {
      'worklet';
      if (isFinished) scheduleOnRN(onGone);
    };
    shown.set(visible ? withTiming(1, opening(isReduced)) : withTiming(0, closing(isReduced), leave));
  }, [shown, visible, isReduced, onGone]);
  const growth = useAnimatedStyle(() => {
    const left = isReduced ? 0 : 1 - shown.get();
    return { opacity: shown.get(), transform: [{ translateY: -8 * left }, { scale: 1 - 0.14 * left }] };
  });

  return (
    <View
      accessibilityViewIsModal={isFollowed}
      onAccessibilityEscape={isFollowed ? onClose : undefined}
      pointerEvents={visible ? 'box-none' : 'none'}
      style={StyleSheet.absoluteFill}
    >
      {visible ? (
        <Pressable
          accessible={false}
          onPress={() => onClose()}
          style={StyleSheet.absoluteFill}
          tabIndex={-1}
          testID="menu-profil-ami-voile"
        />
      ) : null}
      <Animated.View
        accessibilityRole="menu"
        style={[
          styles.panel,
          { top, backgroundColor: surfaceMenuSouleve(colors), boxShadow: `0 14px 20px ${shadow}` },
          growth,
        ]}
        testID="menu-profil-ami"
      >
        {entrees.map((entry, place) => (
          <Fragment key={entry.cle}>
            {place > 0 && place === firstCommitting ? (
              // In the dark the usual hairline has the panel's own colour.
              <View style={[styles.line, { backgroundColor: colors.sombre ? colors.piste : colors.filet }]} />
            ) : null}
            <Entry entry={entry} place={place} takesFocus={isFollowed && place === 0} />
          </Fragment>
        ))}
      </Animated.View>
      <GardeDArrivee page={visible ? 'menu' : undefined} />
    </View>
  );
}

/** Grows out of the poster's right corner. It never closes itself: its owner does. */
export function MenuProfilAmi(props: Props) {
  const [isMounted, setMounted] = useState(props.visible);
  if (props.visible && !isMounted) setMounted(true);
  return isMounted ? <Layer {...props} onGone={() => setMounted(false)} /> : null;
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    right: ESPACES_V2.xl,
    width: 248,
    padding: ESPACES_V2.m,
    borderRadius: 25,
    borderCurve: 'continuous',
    transformOrigin: 'top right',
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: MESURES_V2.cible,
    paddingHorizontal: ESPACES_V2.ml,
    borderRadius: 17,
  },
  label: { flexShrink: 1 },
  line: { height: 1, marginVertical: ESPACES_V2.s, marginHorizontal: ESPACES_V2.ml },
});
