import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { CLAIR_V2, OBSIDIENNE, SOMBRE_V2, SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { AvatarGenere } from '#/ui/avatars/AvatarGenere';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { arc, arcDuCran, CADRAN } from './cardGeometry';
import { QrAPoints } from './QrAPoints';

export interface PhotoDuJoueur {
  identifiant: string;
  pseudo: string;
  avatarUrl: string | null;
  avatarBlurhash?: string;
  /** Told whether the picture is there. */
  onEtatImages?: (pretes: boolean) => void;
}

interface CadranProps extends PhotoDuJoueur {
  /** How many notches are lit. */
  niveau: number;
  /** How much of the way to the next one is done. */
  ratio: number;
  lien: string;
}

const TOUR = 360;
const HAUT = -90;

/** The member's code inside a ring with a notch for each tier. */
export function Cadran({ niveau, ratio, lien, ...photo }: CadranProps) {
  const middle = CADRAN.taille / 2;
  return (
    <View style={styles.cadran}>
      <Svg height={CADRAN.taille} width={CADRAN.taille}>
        {Array.from({ length: CADRAN.crans }, (_, cran) => (
          <Path
            d={arcDuCran(cran)}
            fill="none"
            // biome-ignore lint/suspicious/noArrayIndexKey: a notch is its place.
            key={cran}
            stroke={cran < niveau ? SOMBRE_V2.vertTexte : OBSIDIENNE.anneauLibre}
            strokeWidth={CADRAN.filet}
          />
        ))}
        <Circle cx={middle} cy={middle} fill={SUR_IMAGE_V2.texte} r={CADRAN.disque / 2} />
        <Circle
          cx={middle}
          cy={middle}
          fill="none"
          r={CADRAN.piste}
          stroke={CLAIR_V2.piste}
          strokeWidth={CADRAN.filet}
        />
        {ratio >= 1 ? (
          <Circle
            cx={middle}
            cy={middle}
            fill="none"
            r={CADRAN.piste}
            stroke={SOMBRE_V2.vertTexte}
            strokeWidth={CADRAN.filet}
          />
        ) : null}
        {ratio > 0 && ratio < 1 ? (
          <Path
            d={arc(CADRAN.piste, HAUT, HAUT + TOUR * ratio)}
            fill="none"
            stroke={SOMBRE_V2.vertTexte}
            strokeWidth={CADRAN.filet}
          />
        ) : null}
      </Svg>
      <View style={styles.code}>
        <QrAPoints centre={CADRAN.photo + 2 * ANNEAU} taille={CADRAN.code} valeur={lien} />
      </View>
      <Photo {...photo} />
    </View>
  );
}

function Photo({ identifiant, pseudo, avatarUrl, avatarBlurhash, onEtatImages }: PhotoDuJoueur) {
  useEffect(() => onEtatImages?.(!avatarUrl), [avatarUrl, onEtatImages]);
  const dessin = <AvatarGenere identifiant={identifiant} pseudo={pseudo} taille={CADRAN.photo} />;
  const finie = () => onEtatImages?.(true);
  return (
    <View style={styles.photo}>
      {avatarUrl ? (
        <OptimizedImage
          blurhash={avatarBlurhash}
          borderRadius={CADRAN.photo / 2}
          garderLAncienne
          onError={finie}
          onLoad={finie}
          siIntrouvable={dessin}
          size={CADRAN.photo}
          uri={avatarUrl}
        />
      ) : (
        dessin
      )}
    </View>
  );
}

const ANNEAU = 2.5;
const centre = (taille: number) => {
  const place = (CADRAN.taille - taille) / 2;
  return { position: 'absolute', left: place, top: place, width: taille, height: taille } as const;
};
const cotePhoto = CADRAN.photo + 2 * ANNEAU;

const styles = StyleSheet.create({
  cadran: { width: CADRAN.taille, height: CADRAN.taille },
  code: centre(CADRAN.code),
  photo: {
    ...centre(cotePhoto),
    padding: ANNEAU,
    borderRadius: cotePhoto / 2,
    overflow: 'hidden',
    backgroundColor: SUR_IMAGE_V2.texte,
  },
});
