import Svg, { G, Path, Rect } from 'react-native-svg';
import { CHOIX_A_TRANCHER, CLAIR_V2, SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { QrCode } from '#/ui/qr/QrCode';
import { cheminDesPoints } from '#/ui/qr/qrDots';
import { qrMatrix } from '#/ui/qr/qrMatrix';

interface QrAPointsProps {
  valeur: string;
  taille: number;
  /** Diameter of what stands in the middle. */
  centre?: number;
}

const MARGE_DU_CENTRE = 3;
const REPERE = 7;
const encre = CLAIR_V2.texte;

/** A code in dots. Its ground is whatever lies under it. */
export function QrAPoints({ valeur, taille, centre = 0 }: QrAPointsProps) {
  // The highest correction: it makes up for what the middle covers.
  const matrix = CHOIX_A_TRANCHER.qrAPoints ? qrMatrix(valeur, 'H') : null;
  if (!matrix) return <QrCode dark={encre} level="H" light={SUR_IMAGE_V2.texte} size={taille} value={valeur} />;
  const size = matrix.length;
  const hole = centre > 0 ? ((centre / 2 + MARGE_DU_CENTRE) / taille) * size : 0;
  return (
    <Svg height={taille} viewBox={`0 0 ${size} ${size}`} width={taille}>
      <Path d={cheminDesPoints(matrix, hole)} fill={encre} />
      <Repere x={0} y={0} />
      <Repere x={size - REPERE} y={0} />
      <Repere x={0} y={size - REPERE} />
    </Svg>
  );
}

const Repere = ({ x, y }: { x: number; y: number }) => (
  <G x={x} y={y}>
    <Rect fill={encre} height={REPERE} rx={2.2} width={REPERE} />
    <Rect fill={SUR_IMAGE_V2.texte} height={5} rx={1.5} width={5} x={1} y={1} />
    <Rect fill={encre} height={3} rx={1} width={3} x={2} y={2} />
  </G>
);
