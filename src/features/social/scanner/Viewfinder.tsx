import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { fonduReduit } from '#/design/motion/fonduReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { TexteV2 } from '#/ui/text/TexteV2';
import { PiluleRefus } from './PiluleRefus';
import type { Refusal } from './useCodeHandling';
import { carreArrondi, coinsDuViseur, INSTRUCTIONS_GAP, type Room, viewfinderSquare } from './viewfinderGeometry';

const VEIL_OPACITY = 0.62;

/** What lies over the camera's picture. */
export function Viewfinder({ room, refusal }: { room: Room; refusal: Refusal | null }) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const [instructions, setInstructions] = useState(0);
  const { width, height } = room;
  const square = viewfinderSquare(room, instructions);
  const { left, top, side } = square;
  return (
    <View style={[StyleSheet.absoluteFill, styles.untouched]}>
      <Svg aria-hidden height={height} width={width}>
        <Path
          d={`M0 0H${width}V${height}H0Z${carreArrondi(square)}`}
          fill={page}
          fillOpacity={VEIL_OPACITY}
          fillRule="evenodd"
        />
        <Path d={coinsDuViseur(square)} fill="none" stroke={SUR_IMAGE_V2.texte} strokeLinecap="round" strokeWidth={3} />
      </Svg>
      {refusal ? (
        <Animated.View
          entering={fonduReduit.entree()}
          exiting={fonduReduit.sortie()}
          key={refusal.count}
          style={[styles.square, { left, top, width: side, height: side }]}
        >
          <PiluleRefus message={refusal.message} />
        </Animated.View>
      ) : null}
      <View
        onLayout={({ nativeEvent }) => setInstructions(Math.ceil(nativeEvent.layout.height))}
        style={[styles.instructions, { top: top + side + INSTRUCTIONS_GAP }]}
      >
        <TexteV2 accessibilityRole="header" align="center" couleur={SUR_IMAGE_V2.texte} typo="titreCarte">
          {t('scanner.title')}
        </TexteV2>
        <TexteV2 align="center" couleur={SUR_IMAGE_V2.texte} typo="meta">
          {t('scanner.hint')}
        </TexteV2>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  untouched: { pointerEvents: 'none' },
  square: { position: 'absolute', alignItems: 'center', justifyContent: 'center', padding: ESPACES_V2.l },
  instructions: { position: 'absolute', left: ESPACES_V2.xxl, right: ESPACES_V2.xxl, gap: ESPACES_V2.xs },
});
