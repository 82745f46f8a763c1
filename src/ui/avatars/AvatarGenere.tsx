import { StyleSheet, type ViewProps } from 'react-native';
import { identiteDe } from '#/design/color/identity';
import { getInitiale } from '#/design/images/memberColors';
import { VERRE } from '#/design/tokens/colors';
import { TexteR } from '#/ui/text/TexteR';
import { Disc } from './Disc';

interface AvatarGenereProps extends ViewProps {
  identifiant: string;
  pseudo: string;
  taille: number;
  /** The smallest size in which the initial is written. */
  initialeMin?: number;
}

/** In a smaller one the rings are thinner than a third of a point, and can't be seen. */
const ANNEAUX_DES = 32;

/** The picture of a member who has none: the same on every phone, made from who they are. */
export function AvatarGenere({ identifiant, pseudo, taille, initialeMin = 0, style, ...view }: AvatarGenereProps) {
  const { ambiance, avatar } = identiteDe(identifiant);
  const disc = {
    width: taille,
    height: taille,
    borderRadius: taille / 2,
    backgroundColor: ambiance.bas,
  };
  const letter = {
    fontSize: Math.max(initialeMin, Math.round(0.415 * taille)),
    lineHeight: Math.max(Math.round(0.5 * taille), Math.ceil(1.2 * initialeMin)),
  };
  return (
    <Disc
      aria-hidden={!view.accessibilityLabel}
      {...view}
      gradient={`linear-gradient(135deg, ${ambiance.haut}, ${ambiance.bas})`}
      rings={taille < ANNEAUX_DES ? null : { cx: avatar.cx, cy: avatar.cy, side: taille }}
      style={[styles.rond, disc, style]}
    >
      <TexteR aria-hidden couleur={VERRE.texte} scalable={false} style={letter} typo="titreCarte">
        {getInitiale(pseudo)}
      </TexteR>
    </Disc>
  );
}

const styles = StyleSheet.create({ rond: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
