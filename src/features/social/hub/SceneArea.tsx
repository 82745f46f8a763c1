import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { PartieEnVue } from '#/design/motion/useAuPremierPlan';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useTheme } from '#/design/theme/useTheme';
import {
  type EtatScenes,
  opaciteVoileReprise,
  opaciteVoileScene,
  PLANS_SCENE,
  planDeScene,
  poseScene,
  type SceneKey,
  VOILE_SCENE,
} from './transitionScenes';

interface Clock {
  etatScenes: SharedValue<EtatScenes>;
  avance: SharedValue<number>;
}

interface FrameProps extends Clock {
  scene: SceneKey;
  plane: number;
  isCurrent: boolean;
  largeurScenes: SharedValue<number>;
  children: ReactNode;
}

function Frame({ scene, plane, isCurrent, etatScenes, avance, largeurScenes, children }: FrameProps) {
  const { page } = useRefonteV2();
  const reduit = useMouvementReduit();
  const pose = useAnimatedStyle(() => {
    const { opacite, decalage, echelle } = poseScene(
      scene,
      etatScenes.get(),
      avance.get(),
      largeurScenes.get(),
      reduit,
    );
    return { opacity: opacite, transform: [{ translateX: decalage }, { scale: echelle }] };
  });
  const look = { zIndex: plane, backgroundColor: page, pointerEvents: isCurrent ? 'auto' : 'none' } as const;
  // In a browser, `inert` keeps the keyboard out of a hidden scene too.
  const reach = { 'aria-hidden': !isCurrent, inert: !isCurrent };
  return (
    <Animated.View
      {...reach}
      renderToHardwareTextureAndroid={plane > 0 && plane < PLANS_SCENE.active}
      style={[StyleSheet.absoluteFill, look, pose]}
      testID={`social-scene-${scene}`}
    >
      <PartieEnVue value={plane > 0}>{children}</PartieEnVue>
    </Animated.View>
  );
}

function Veil({ plane, etatScenes, avance }: Clock & { plane: 'voile' | 'voileReprise' }) {
  const { isDark, paletteV2 } = useTheme();
  const plafond = isDark ? VOILE_SCENE.sombre : VOILE_SCENE.clair;
  const shade = useAnimatedStyle(() => ({
    opacity:
      plane === 'voile'
        ? opaciteVoileScene(etatScenes.get(), avance.get(), plafond)
        : opaciteVoileReprise(etatScenes.get(), avance.get(), plafond),
  }));
  const look = { zIndex: PLANS_SCENE[plane], backgroundColor: paletteV2.overlay.backdrop };
  return <Animated.View style={[StyleSheet.absoluteFill, styles.veil, look, shade]} />;
}

const ENTRANCE = { duration: motion.duration.fast, easing: motion.easing.standard };
const ENTRANCE_RISE = 8;

function useEntrance() {
  const reduit = useMouvementReduit();
  const fadeAnim = useSharedValue(reduit ? 1 : 0);
  useEffect(() => fadeAnim.set(withTiming(1, ENTRANCE)), [fadeAnim]);
  return useAnimatedStyle(() => ({
    opacity: fadeAnim.get(),
    transform: [{ translateY: ENTRANCE_RISE * (1 - fadeAnim.get()) }],
  }));
}

interface Props extends Clock {
  current: SceneKey;
  mounted: readonly SceneKey[];
  planes: EtatScenes;
  renderScene: (scene: SceneKey, isInView: boolean) => ReactNode;
}

/** The visited scenes, one over the other. Those out of view keep their place and their state. */
export function SceneArea({ current, mounted, planes, renderScene, ...clock }: Props) {
  const largeurScenes = useSharedValue(0);
  const entrance = useEntrance();
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => largeurScenes.set(nativeEvent.layout.width)}
      style={[styles.area, entrance]}
    >
      {mounted.map((scene) => {
        const plane = planDeScene(scene, planes);
        return (
          <Frame
            {...clock}
            isCurrent={scene === current}
            key={scene}
            largeurScenes={largeurScenes}
            plane={plane}
            scene={scene}
          >
            {renderScene(scene, plane > 0)}
          </Frame>
        );
      })}
      {planes.sortante ? <Veil {...clock} plane="voile" /> : null}
      {planes.fond ? <Veil {...clock} plane="voileReprise" /> : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', zIndex: 0 },
  veil: { pointerEvents: 'none' },
});
