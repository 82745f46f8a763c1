import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBasDImageClair } from '#/design/images/basDImageClair';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useContrasteAccru } from '#/design/theme/systemSettings';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { type PastilleDePhoto, PastillePhoto } from './PastillePhoto';
import { RANGEE_SUR_PHOTO, voileDeLaUne } from './voileDeLaUne';

export interface PhotoDeLaUneProps {
  imageUrl?: string | null;
  pastillesGauche: readonly PastilleDePhoto[];
  pastilleDroite?: PastilleDePhoto | null;
  /** On the lower edge of the photo. */
  sociale?: ReactNode;
  /** Darkens the photo behind `sociale`. */
  voilee?: boolean;
  /** The photo's own hue, in degrees. */
  teinte?: number | null;
}

const SANS_RANGEE = 144 + ESPACES_V2.l;
const DECODEE = 448;

/** The height of a row with avatars, which callers give to `sociale`. */
export const RANGEE_A_AVATARS = 26;
export const PHOTO_UNE = SANS_RANGEE + RANGEE_A_AVATARS;

export function PhotoDeLaUne({
  imageUrl,
  pastillesGauche,
  pastilleDroite,
  sociale,
  voilee = false,
  teinte,
}: PhotoDeLaUneProps) {
  const { secondaire } = useRefonteV2();
  const contraste = useContrasteAccru();
  const basClair = useBasDImageClair(imageUrl);
  const voile = voileDeLaUne(teinte, contraste || basClair);
  return (
    <View style={[styles.photo, { backgroundColor: voilee ? voile.encre : secondaire }]} testID="carte-une-photo">
      {imageUrl ? (
        <OptimizedImage blurhash={SANS_FLOU} decodeWidth={DECODEE} style={styles.pleine} uri={imageUrl} />
      ) : null}
      <View style={styles.cale} testID="carte-une-cale" />
      <View style={styles.bande} testID="carte-une-bande">
        {voilee ? (
          <LinearGradient
            colors={voile.couleurs}
            locations={voile.positions}
            style={styles.voile}
            testID="carte-une-voile"
          />
        ) : null}
        {sociale}
      </View>
      <View style={styles.pastilles}>
        <View style={styles.gauche}>
          {pastillesGauche.map((pastille) => (
            <PastillePhoto key={pastille.libelle} pastille={pastille} />
          ))}
        </View>
        {pastilleDroite ? <PastillePhoto pastille={pastilleDroite} /> : null}
      </View>
    </View>
  );
}

const { fondu, bas } = RANGEE_SUR_PHOTO;
const BORD = ESPACES_V2.ml;

const styles = StyleSheet.create({
  photo: { overflow: 'hidden' },
  pleine: StyleSheet.absoluteFill,
  cale: { height: SANS_RANGEE - fondu - bas },
  bande: { paddingTop: fondu, paddingBottom: bas, paddingHorizontal: ESPACES_V2.l },
  voile: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  pastilles: {
    position: 'absolute',
    top: BORD,
    left: BORD,
    right: BORD,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: ESPACES_V2.s,
  },
  gauche: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.s },
});
