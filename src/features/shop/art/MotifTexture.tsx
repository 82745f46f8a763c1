import type { ReactNode } from 'react';
import { Circle, Ellipse, G, Line, Path, Pattern } from 'react-native-svg';
import type { Texture } from './habillages';

interface Motif {
  width: number;
  height: number;
  marques: (encre: string) => ReactNode;
}

const MOTIFS: Record<Texture, Motif> = {
  grain: {
    width: 14,
    height: 14,
    marques: (encre) => (
      <G fill={encre}>
        <Circle cx={2} cy={3} r={0.8} />
        <Circle cx={9} cy={1.5} r={0.6} />
        <Circle cx={12} cy={8} r={0.8} />
        <Circle cx={5} cy={10} r={0.6} />
        <Circle cx={7.5} cy={6} r={0.5} />
      </G>
    ),
  },
  points: { width: 10, height: 10, marques: (encre) => <Circle cx={5} cy={5} fill={encre} r={1.15} /> },
  hachures: {
    width: 8,
    height: 8,
    marques: (encre) => <Line stroke={encre} strokeWidth={1} x1={0} x2={8} y1={8} y2={0} />,
  },
  marbre: {
    width: 120,
    height: 80,
    marques: (encre) => (
      <G>
        <Ellipse cx={30} cy={22} fill={encre} opacity={0.55} rx={34} ry={14} />
        <Ellipse cx={88} cy={58} fill={encre} opacity={0.4} rx={40} ry={16} />
        <Path d="M0,50 C22,30 44,70 66,44 S108,20 120,36" fill="none" opacity={0.8} stroke={encre} strokeWidth={1.2} />
      </G>
    ),
  },
  fumee: {
    width: 160,
    height: 100,
    marques: (encre) => (
      <G fill="none" stroke={encre} strokeLinecap="round">
        <Path d="M-10,80 C30,60 50,100 90,70 S140,30 170,50" opacity={0.5} strokeWidth={7} />
        <Path d="M-10,30 C40,10 60,55 100,25 S150,0 170,15" opacity={0.35} strokeWidth={5} />
      </G>
    ),
  },
};

interface Props {
  /** The name under which a shape of the same canvas fills with the pattern. */
  id: string;
  texture: string;
  couleur: string;
}

export function MotifTexture({ id, texture, couleur }: Props) {
  if (!Object.hasOwn(MOTIFS, texture)) return null;
  const { width, height, marques } = MOTIFS[texture as Texture];
  return (
    <Pattern height={height} id={id} patternUnits="userSpaceOnUse" width={width}>
      {marques(couleur)}
    </Pattern>
  );
}
