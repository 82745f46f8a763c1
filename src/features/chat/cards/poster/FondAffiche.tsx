import { memo, useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { ClipPath, Defs, G, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import { basDePlaque } from '#/design/color/plates';
import { onPhoto } from '#/design/palette/onPhoto';
import { useV2Palette } from '#/design/theme/useTheme';
import { MotifTexture } from '#/features/shop/art/MotifTexture';
import { ARRONDI_AFFICHE } from '#/features/wall/cards/cardModel';
import { CADRE_LOGO, TRACES_NEUTRES, TRACES_VERTS } from '#/ui/brand/traces';
import { FonduEntrant } from './FonduEntrant';

export const HAUT_FILIGRANE = 22;
/** Of the poster's width, and how much of the mark stays inside its right edge. */
const LARGEUR_DU_FILIGRANE = 0.53;
const PART_VISIBLE = 0.72;
const TRACES = [...TRACES_NEUTRES, ...TRACES_VERTS];

interface Couleurs {
  fill: string;
  tintSolid: string;
}

interface Geometrie {
  largeur: number;
  hauteur: number;
  texture?: string | null;
  /** Above it, what lies behind the poster shows. */
  hautPlaque?: number;
  hautFiligrane?: number;
  arrondi?: number;
}

function filigrane(largeur: number, haut: number) {
  const logo = largeur * LARGEUR_DU_FILIGRANE;
  const place = `translate(${largeur - logo * PART_VISIBLE} ${haut})`;
  return `${place} scale(${logo / CADRE_LOGO.largeur}) translate(${-CADRE_LOGO.x} ${-CADRE_LOGO.y})`;
}

function CoucheFond({
  largeur,
  hauteur,
  texture,
  hautPlaque = 0,
  hautFiligrane = HAUT_FILIGRANE,
  arrondi = ARRONDI_AFFICHE,
  couleurs: { fill, tintSolid },
}: Geometrie & { couleurs: Couleurs }) {
  const id = useId().replace(/\W/g, '');
  const yPlaque = Math.max(0, hautPlaque - 1);
  return (
    <Svg height={hauteur} pointerEvents="none" style={StyleSheet.absoluteFill} width={largeur}>
      <Defs>
        <ClipPath id={`forme-${id}`}>
          <Rect height={hauteur} rx={arrondi} ry={arrondi} width={largeur} />
        </ClipPath>
        {/* A browser knows no `rx` and `ry` on a gradient: a circle is stretched to 120 % by 90 % of the plate. */}
        <RadialGradient
          cx={0}
          cy={0}
          gradientTransform={`translate(${0.9 * largeur} ${yPlaque}) scale(${1.2 * largeur} ${0.9 * (hauteur - yPlaque)})`}
          gradientUnits="userSpaceOnUse"
          id={`plaque-${id}`}
          r={1}
        >
          <Stop offset={0} stopColor={fill} />
          <Stop offset={0.5} stopColor={tintSolid} />
          <Stop offset={1} stopColor={basDePlaque(tintSolid)} />
        </RadialGradient>
        {texture ? <MotifTexture couleur={onPhoto.text} id={`trame-${id}`} texture={texture} /> : null}
      </Defs>
      <G clipPath={`url(#forme-${id})`}>
        <Rect fill={`url(#plaque-${id})`} height={hauteur - yPlaque} width={largeur} y={yPlaque} />
        {texture ? <Rect fill={`url(#trame-${id})`} height={hauteur} opacity={0.07} width={largeur} /> : null}
        <G fill={onPhoto.text} opacity={0.1} transform={filigrane(largeur, hautFiligrane)}>
          {TRACES.map((trace) => (
            <Path d={trace} key={trace} />
          ))}
        </G>
      </G>
    </Svg>
  );
}

interface FondAfficheProps extends Geometrie {
  /** In the place of the accent colours. */
  teinte?: Couleurs | null;
  /** The tint fades in over the accent. */
  teinteEntre?: boolean;
}

/** The plate of a poster, lit from its upper right, with the mark cut by its edge. */
export const FondAffiche = memo(function FondAffiche({ teinte, teinteEntre = false, ...geometrie }: FondAfficheProps) {
  const { accent } = useV2Palette();
  if (geometrie.largeur <= 0 || geometrie.hauteur <= 0) return null;
  const entrante = teinteEntre ? teinte : null;
  return (
    <>
      <CoucheFond {...geometrie} couleurs={entrante ? accent : (teinte ?? accent)} />
      {entrante ? (
        <FonduEntrant entre testID="fond-affiche-teinte">
          <CoucheFond {...geometrie} couleurs={entrante} />
        </FonduEntrant>
      ) : null}
    </>
  );
});
