/*
 * Draws the reading cursor as a single SVG: two dashed guides cross at the followed line's point,
 * and two filled tags give its share and the date. Shapes are painted in the order they are
 * written, so the followed dot comes after the others and covers them where lines meet.
 */
import Svg, { Circle, Path, Rect, Text } from 'react-native-svg';
import { formatPct } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { familleV2, TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { arrondi, BAS_DU_TRACE, ETIQUETTE, etiquetteDeDate, HAUT_DU_TRACE, HAUTEUR_CADRE } from './geometry';

/**
 * The height is already in frame pixels; a colour that is null or absent falls back to the
 * tertiary grey.
 */
interface AutreAuCurseur {
  y: number;
  couleur?: string | null;
}

interface CurseurProps {
  /** The point under the finger, of `n`. */
  index: number;
  n: number;
  x: number;
  plot: number;
  largeur: number;
  /**
   * Moves the vertical guide's foot and the date tag together. At the default of 130 the tag spans
   * 133 to 153, inside the frame's 156.
   */
  basTrace?: number;
  yTete: number;
  partTete: number;
  autres: readonly AutreAuCurseur[];
  trait: string;
  date: string;
}

/** Reads one moment: its date below, the followed share at the right, a dot on each line. */
export function Curseur({
  index,
  n,
  x,
  plot,
  largeur,
  basTrace = BAS_DU_TRACE,
  yTete,
  partTete,
  autres,
  trait,
  date,
}: CurseurProps) {
  const p = useRefonteV2();
  // The last moment gets a wider tag, at least 82 instead of 58. At x 130 of 260, "14:05" takes 58
  // and starts at 101; near an edge the tag stops there and is no longer centred.
  const jour = etiquetteDeDate(x, plot, date, index === n - 1);
  const { hauteur, rayon, ecart } = ETIQUETTE;
  const guide = { stroke: p.texteSecondaire, strokeDasharray: '3 3', strokeWidth: 1 };
  // The share tag starts 8 past the plot and is 46 wide, so it ends exactly where the 54 of the
  // scale column do.
  const valeur = plot + ecart;
  return (
    <Svg height={HAUTEUR_CADRE} testID="event-detail-curseur" width={largeur}>
      <Path d={`M${arrondi(x)},${HAUT_DU_TRACE} V${basTrace}`} {...guide} />
      <Path d={`M0,${arrondi(yTete)} H${arrondi(plot)}`} {...guide} />
      {autres.map(({ y, couleur }, rang) => (
        <Circle
          cx={x}
          cy={y}
          fill={p.carte}
          // biome-ignore lint/suspicious/noArrayIndexKey: one dot for each line, always in the same order.
          key={rang}
          r={4}
          stroke={couleur ?? p.texteTertiaire}
          strokeWidth={2}
        />
      ))}
      <Circle cx={x} cy={yTete} fill={trait} r={5} stroke={p.carte} strokeWidth={2} />
      <Rect fill={p.encre} height={hauteur} rx={rayon} width={ETIQUETTE.largeur} x={valeur} y={yTete - hauteur / 2} />
      <Text
        fill={p.surEncre}
        fontFamily={familleV2('metaGras', p.sombre)}
        fontSize={13}
        textAnchor="middle"
        x={valeur + ETIQUETTE.largeur / 2}
        y={yTete + 4.5}
      >
        {formatPct(partTete)}
      </Text>
      <Rect fill={p.encre} height={hauteur} rx={rayon} width={jour.largeur} x={jour.gauche} y={basTrace + 3} />
      <Text
        fill={p.surEncre}
        fontFamily={familleV2('petitGras', p.sombre)}
        fontSize={TAILLE_MIN_V2}
        textAnchor="middle"
        x={jour.gauche + jour.largeur / 2}
        y={basTrace + 17}
      >
        {date}
      </Text>
    </Svg>
  );
}
