import { type ComponentType, type ReactNode, useId } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Defs, Ellipse, G, LinearGradient, Path, RadialGradient, Rect, Text } from 'react-native-svg';
import { arretDeDegrade } from './arretDeDegrade';
import { attributsPropres, type DegradeArt, type Dessin, degradesDe, type Noeud } from './dessin';

export interface DessinIllustreProps {
  dessin: Dessin;
  taille?: number;
  /** Not won yet. */
  verrouille?: boolean;
  /** What a screen reader says; without it the picture is only a decoration. */
  libelle?: string;
}

/** Draws one illustration, without bringing all the others along. */
export function DessinIllustre({ dessin, taille = 72, verrouille = false, libelle }: DessinIllustreProps) {
  const suffixe = useId().replaceAll(':', '');
  return (
    <View
      {...(libelle
        ? { accessible: true, accessibilityRole: 'image', accessibilityLabel: libelle }
        : { 'aria-hidden': true })}
      style={{ width: taille, height: taille, opacity: verrouille ? 0.45 : 1 }}
    >
      <Svg width={taille} height={taille} viewBox="0 0 72 72">
        <Defs>{degradesDe(dessin).map((degrade) => dessinerDegrade(degrade, suffixe))}</Defs>
        {dessinerNoeuds(dessin, suffixe)}
      </Svg>
    </View>
  );
}

function dessinerDegrade({ id, ...degrade }: DegradeArt, suffixe: string) {
  const arrets = degrade.arrets.map(arretDeDegrade);
  const name = id + suffixe;
  return degrade.t === 'lineaire' ? (
    <LinearGradient key={id} id={name} {...degrade.a}>
      {arrets}
    </LinearGradient>
  ) : (
    <RadialGradient key={id} id={name} {...degrade.a}>
      {arrets}
    </RadialGradient>
  );
}

const FORMES: Record<Noeud['t'], ComponentType<object>> = {
  path: Path,
  circle: Circle,
  rect: Rect,
  ellipse: Ellipse,
  g: G,
  text: Text,
};

function dessinerNoeuds(noeuds: Dessin, suffixe: string) {
  return noeuds.map(({ t, a, e, texte }, rang) => {
    if (!Object.hasOwn(FORMES, t)) return null;
    const Forme: ComponentType<{ children?: ReactNode }> = FORMES[t];
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a drawing never changes its order.
      <Forme key={rang} {...attributsPropres(a, suffixe)}>
        {e ? dessinerNoeuds(e, suffixe) : texte}
      </Forme>
    );
  });
}
