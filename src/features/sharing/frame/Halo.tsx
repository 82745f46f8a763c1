import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';
import { encresPartage } from './shareFrame';

/** A mint glow that fills its parent. */
export function Halo({ opacite }: { opacite: number }) {
  // In a page all drawings share their ids.
  const id = `haloMint${useId().replaceAll(':', '')}`;
  return (
    <Svg height="100%" preserveAspectRatio="none" style={styles.halo} viewBox="0 0 100 100" width="100%">
      <Defs>
        <RadialGradient
          cx={0}
          cy={0}
          fx={0}
          fy={0}
          gradientTransform="translate(50 40) scale(0.96 0.62)"
          gradientUnits="userSpaceOnUse"
          id={id}
          r={100}
        >
          <Stop offset={0} stopColor={encresPartage.accent} stopOpacity={opacite} />
          <Stop offset={0.66} stopColor={encresPartage.accent} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Rect fill={`url(#${id})`} height={100} width={100} />
    </Svg>
  );
}

const styles = StyleSheet.create({ halo: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
