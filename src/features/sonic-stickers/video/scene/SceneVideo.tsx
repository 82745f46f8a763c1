/*
 * Stacks the still image, the player, the crop overlay and the pause badge in one box, which is
 * also the single button that screen readers see. The frame comes from the parent and is copied
 * into a shared value, which the gestures change during a drag and the overlay draws. When a
 * gesture or an accessibility action ends, `onCadre` reports the new frame, and the parent has to
 * give it back as `cadre` for it to last. Playing is the parent's state too: a tap only calls
 * `onBasculer`.
 */
import { memo, type Ref, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { type Cadre, cadreCentre, rectAffiche, redimensionnerCadre } from '#/features/sonic-stickers/video/cadre';
import {
  LecteurVideo,
  type VideoPlayerEvents,
  type VideoPlayerHandle,
} from '#/features/sonic-stickers/video/player/LecteurVideo';
import { Icon } from '#/ui/icon/Icon';
import { Picture } from '#/ui/images/Picture';
import { CropOverlay } from './CropOverlay';
import { useCropGestures } from './useCropGestures';

interface SceneVideoProps extends VideoPlayerEvents {
  uri: string;
  lecteurRef: Ref<VideoPlayerHandle>;
  /** The video's own, in pixels; 0 until they are known. */
  largeur: number;
  hauteur: number;
  /** Without one, the largest square in the middle. The screen keeps what `onCadre` reports and gives it back here. */
  cadre?: Cadre | null;
  /**
   * When false, the corner marks, the drag, the pinch and the custom accessibility actions are
   * gone; a tap still toggles playing.
   */
  recadrable: boolean;
  enLecture: boolean;
  pret: boolean;
  /**
   * Wins over `pret`: the player is unmounted and the still image, if there is one, comes back.
   */
  indisponible: boolean;
  /** Stands in for the player until it is ready. */
  imageFixe?: string | null;
  onCadre: (cadre: Cadre) => void;
  onBasculer: () => void;
}

const SCENE_HEIGHT = 214;
const BADGE = 48;
/**
 * The two factors cancel out: one step bigger then one smaller gives the same side again, unless a
 * limit was met. Other action names find undefined.
 */
const RESIZES: Record<string, number | undefined> = { agrandir: 1.15, reduire: 1 / 1.15 };

/** The video under its crop frame. */
export const SceneVideo = memo(function SceneVideo(props: SceneVideoProps) {
  const { uri, lecteurRef, largeur, hauteur, recadrable, enLecture, pret, indisponible, imageFixe } = props;
  const { onCadre, onBasculer, onPret, onTemps, onFin, onIndisponible } = props;
  const { t } = useTranslation();
  // Zero until the first layout; the overlay waits for it, having no picture area to be placed on
  // before then.
  const [box, setBox] = useState({ width: 0, height: 0 });
  const cadre = props.cadre ?? cadreCentre(largeur, hauteur);
  const { x, y, cote } = cadre;
  const cadreSV = useSharedValue(cadre);
  // By its three figures: the same frame given again leaves a drag alone.
  useEffect(() => cadreSV.set({ x, y, cote }), [cadreSV, x, y, cote]);

  const isSized = largeur > 0 && hauteur > 0;
  // The player is mounted before this is true, only transparent, because it has to load in order
  // to become ready.
  const plays = pret && !indisponible;
  // Given to both the gestures and the overlay, so a finger is measured against the same rectangle
  // that is drawn.
  const crop = { cadreSV, affiche: rectAffiche(box.width, box.height, largeur, hauteur), largeur, hauteur };
  // `cote` is a share of the shorter side. At 1920 by 1080, a `cote` of 1 gives 1080, which fills
  // the height; at 1080 by 1920 it gives 1080 of 1920 and can still move up and down. The half
  // pixel absorbs rounding.
  const pleineHauteur = isSized && cote * Math.min(largeur, hauteur) >= hauteur - 0.5;
  const gesture = useCropGestures(crop, { recadrable, pleineHauteur, onCadre, onBasculer });

  const actions = [
    { name: 'activate' },
    { name: 'agrandir', label: t('sonic.video.editor.cropBigger') },
    { name: 'reduire', label: t('sonic.video.editor.cropSmaller') },
  ];
  // 'activate' has no factor, so it only toggles playing. A resize starts from the frame last
  // given by the parent and is skipped while the video's size is unknown.
  const act = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    const factor = RESIZES[actionName];
    if (actionName === 'activate') onBasculer();
    if (factor && isSized) onCadre(redimensionnerCadre(cadre, factor, largeur, hauteur));
  };

  return (
    <GestureDetector gesture={gesture}>
      <View
        accessibilityActions={recadrable ? actions : undefined}
        accessibilityLabel={t(enLecture ? 'sonic.video.editor.pause' : 'sonic.video.editor.play')}
        accessibilityRole="button"
        accessible
        aria-disabled={!plays}
        collapsable={false}
        onAccessibilityAction={recadrable ? act : undefined}
        onLayout={({ nativeEvent: { layout } }) => setBox({ width: layout.width, height: layout.height })}
        style={styles.scene}
        testID="editeur-scene"
      >
        {imageFixe && !plays ? (
          <Picture accessibilityLabel="" contentFit="contain" source={imageFixe} style={StyleSheet.absoluteFill} />
        ) : null}
        {indisponible ? null : (
          <LecteurVideo
            onFin={onFin}
            onIndisponible={onIndisponible}
            onPret={onPret}
            onTemps={onTemps}
            ref={lecteurRef}
            style={[StyleSheet.absoluteFill, !pret && styles.unseen]}
            uri={uri}
          />
        )}
        {isSized && box.width > 0 ? <CropOverlay {...crop} recadrable={recadrable} /> : null}
        {plays && !enLecture ? (
          <View style={styles.badge} testID="editeur-en-pause">
            <Icon color={SUR_IMAGE_V2.texte} name="play" size={20} weight="fill" />
          </View>
        ) : null}
      </View>
    </GestureDetector>
  );
});

/**
 * The scene clips its content, so the video and the veils follow its rounded corners. The badge
 * takes no touches, which leaves the tap to the scene.
 */
const styles = StyleSheet.create({
  scene: {
    height: SCENE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: ESPACES_V2.lx,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
    backgroundColor: SOMBRE_V2.page,
    overflow: 'hidden',
  },
  unseen: { opacity: 0 },
  badge: {
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE / 2,
    backgroundColor: SUR_IMAGE_V2.boutonRondDense,
    pointerEvents: 'none',
  },
});
