import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path } from 'react-native-svg';
import { hslVersHex, OBSIDIENNE, teinteDeKlash } from '#/design/tokens/colors';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { arretDeDegrade } from './arretDeDegrade';

interface Props {
  /** An emoji, or initials. */
  glyphe: string;
  initiales?: boolean;
  teinte?: number | null;
  largeur?: number;
  accessibilityLabel?: string;
}

const { blason } = COMPOSANTS_V2;
const ECU = 'M8 3H56a6 6 0 0 1 6 6V36c0 15.5-11.5 26-30 33.5C13.5 62 2 51.5 2 36V9a6 6 0 0 1 6-6z';
const MARQUES = 'M24 9v3M28 9v3M32 9v5M36 9v3M40 9v3';
const BLANC = '#FFFFFF';

/** The shield of a league. */
export function BlasonV2({
  glyphe,
  initiales = false,
  teinte = null,
  largeur = blason.mobile,
  accessibilityLabel,
}: Props) {
  const id = useId().replaceAll(':', '');
  const { haut, milieu, bord } = couleursDuBlason(teinte);
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={accessibilityLabel ? 'image' : undefined}
      accessible={Boolean(accessibilityLabel)}
      style={[styles.blason, { width: largeur, height: Math.round((largeur * blason.hauteur) / blason.largeur) }]}
    >
      <Svg height="100%" style={StyleSheet.absoluteFill} viewBox="0 0 64 72" width="100%">
        <Defs>
          {diagonale(`bf${id}`, [
            [0, haut],
            [0.42, milieu],
            [1, OBSIDIENNE.socle],
          ])}
          {diagonale(`br${id}`, [
            [0, BLANC],
            [0.28, bord],
            [0.6, BLANC, 0.14],
            [1, bord],
          ])}
        </Defs>
        <Path d={ECU} fill={`url(#bf${id})`} stroke={`url(#br${id})`} strokeWidth={1.5} />
        <Path d={MARQUES} fill="none" opacity={0.5} stroke={BLANC} strokeLinecap="round" strokeWidth={1.2} />
      </Svg>
      <TexteV2
        aria-hidden
        couleur={OBSIDIENNE.texte}
        scalable={false}
        style={tailleDuGlyphe(largeur, initiales)}
        typo="titreSection"
      >
        {glyphe}
      </TexteV2>
    </View>
  );
}

const couleursDuBlason = (teinte: number | null) => {
  if (teinte === null) return { haut: '#2A2D31', milieu: '#16181B', bord: '#C3C8CF' };
  const { h } = teinteDeKlash(teinte);
  return { haut: hslVersHex(h, 0.7, 0.46), milieu: hslVersHex(h, 0.55, 0.15), bord: hslVersHex(h, 0.75, 0.72) };
};

export function tailleDuGlyphe(largeur: number, initiales: boolean) {
  const fontSize = Math.round(largeur * (initiales ? 0.34 : 0.47));
  return { fontSize, lineHeight: Math.round(fontSize * 1.15), transform: [{ translateY: Math.round(largeur * 0.04) }] };
}

const diagonale = (id: string, arrets: readonly (readonly [number, string, number?])[]) => (
  <LinearGradient id={id} key={id} x1={0} x2={1} y1={0} y2={1}>
    {arrets.map(([offset, couleur, opacite = 1]) => arretDeDegrade({ offset, couleur, opacite }))}
  </LinearGradient>
);

const styles = StyleSheet.create({ blason: { alignItems: 'center', justifyContent: 'center' } });
