import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { identiteDe } from '#/design/color/identity';
import { getInitiale } from '#/design/images/memberColors';
import { VERRE } from '#/design/tokens/colors';
import { TexteR } from '#/ui/text/TexteR';
import { anneaux } from './anneaux';

interface AvatarGenereProps {
  identifiant: string;
  pseudo: string;
  taille: number;
  /** The smallest size in which the initial is written. */
  initialeMin?: number;
}

/** The picture of a member who has none: the same on every phone, made from who they are. */
export function AvatarGenere({ identifiant, pseudo, taille, initialeMin = 0 }: AvatarGenereProps) {
  const { ambiance, avatar } = identiteDe(identifiant);
  // Not the member's own name: a second drawing of them on a hidden page would take the colours away.
  const gradient = useId();
  const letter = {
    fontSize: Math.max(initialeMin, Math.round(0.415 * taille)),
    lineHeight: Math.max(Math.round(0.5 * taille), Math.ceil(1.2 * initialeMin)),
  };
  return (
    <View aria-hidden style={[styles.rond, { width: taille, height: taille, borderRadius: taille / 2 }]}>
      <Svg style={StyleSheet.absoluteFill} viewBox="0 0 100 100">
        <Defs>
          <LinearGradient id={gradient} x1="0" x2="1" y1="0" y2="1">
            <Stop offset="0" stopColor={ambiance.haut} />
            <Stop offset="1" stopColor={ambiance.bas} />
          </LinearGradient>
        </Defs>
        <Rect fill={`url(#${gradient})`} height="100" width="100" />
        <Path
          d={anneaux(avatar.cx, avatar.cy, 19, (index) => 8 + 7 * index)}
          fill="none"
          stroke="white"
          strokeOpacity={0.14}
          strokeWidth={1.2}
        />
      </Svg>
      <TexteR couleur={VERRE.texte} scalable={false} style={letter} typo="titreCarte">
        {getInitiale(pseudo)}
      </TexteR>
    </View>
  );
}

const styles = StyleSheet.create({ rond: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
