import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { urlCarreeCloudinary } from '#/design/images/sizedRenditions';
import { rayonFixe } from '#/design/palette/separators';
import { fontFamily, monoFamilyV2 } from '#/design/tokens/fonts';
import { contour, filet } from '#/design/tokens/surfaceStyles';
import { fs } from '#/design/tokens/typeScale';
import { ZuvLogo } from '#/ui/brand/ZuvLogo';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { Halo } from './Halo';
import { PictureText } from './PictureText';
import {
  blancPartage,
  COTE_CARRE,
  DEGRADE_PREMIUM,
  encresDuFond,
  encresPartage,
  type FondPartage,
  SOCLE_PARTAGE,
  VOILE_PHOTO,
  VOILE_PHOTO_DENSE,
} from './shareFrame';

const BRAND = 'Zebrolan';

interface Props {
  children?: ReactNode;
  fond?: FondPartage;
  mentionHaut?: string;
  mentionBas?: string;
  halo?: number;
  invitation: string;
  /** Shows the seal and the name of the app. */
  marque?: boolean;
  /** A light photo gets a denser veil. */
  photoClaire?: boolean;
}

function Background({ fond, photoClaire }: { fond: FondPartage; photoClaire: boolean }) {
  if (fond === 'obsidienne') return null;
  if (fond === 'premium') {
    return (
      <LinearGradient
        colors={DEGRADE_PREMIUM}
        end={{ x: 1, y: 1 }}
        locations={[0, 0.42, 1]}
        start={{ x: 0, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    );
  }
  const { degrade, photo } = fond;
  return (
    <>
      {degrade ? (
        <LinearGradient
          colors={[degrade.haut, degrade.milieu, degrade.bas]}
          locations={[0, 0.46, 1]}
          style={StyleSheet.absoluteFill}
          testID="chassis-fond-degrade"
        />
      ) : null}
      {photo ? (
        <View style={StyleSheet.absoluteFill} testID="chassis-fond-photo">
          <OptimizedImage contentFit="cover" size={COTE_CARRE} uri={urlCarreeCloudinary(photo, COTE_CARRE)} />
          <LinearGradient
            colors={photoClaire ? VOILE_PHOTO_DENSE : VOILE_PHOTO}
            locations={[0, 0.45, 1]}
            style={StyleSheet.absoluteFill}
            testID={photoClaire ? 'chassis-voile-dense' : 'chassis-voile'}
          />
        </View>
      ) : null}
    </>
  );
}

/** The square frame of the pictures that a member shares. */
export function ChassisPartage({
  children,
  fond = 'obsidienne',
  mentionHaut,
  mentionBas,
  halo = 0.13,
  invitation,
  marque = true,
  photoClaire = false,
}: Props) {
  const encres = encresDuFond(fond);
  const mention = (text?: string) =>
    text ? <PictureText style={[styles.mention, { color: encres.mention }]}>{text}</PictureText> : null;
  return (
    <View collapsable={false} style={styles.cadre}>
      <Background fond={fond} photoClaire={photoClaire} />
      <Halo opacite={halo} />
      <View style={styles.lisere} />
      {marque || mentionHaut ? (
        <View style={styles.ligne} testID="chassis-tete">
          {marque ? (
            <>
              <View style={styles.sceau} testID="chassis-sceau">
                <ZuvLogo color={encres.surAccent} size={16} />
              </View>
              <PictureText style={styles.nom}>{BRAND}</PictureText>
            </>
          ) : null}
          {mention(mentionHaut)}
        </View>
      ) : null}
      <View style={styles.contenu}>{children}</View>
      <View style={[styles.ligne, styles.pied]}>
        <PictureText style={[styles.invitation, { color: encres.pied }]}>{invitation}</PictureText>
        {mention(mentionBas)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cadre: {
    width: COTE_CARRE,
    height: COTE_CARRE,
    padding: 26,
    borderRadius: rayonFixe(14),
    backgroundColor: SOCLE_PARTAGE,
    overflow: 'hidden',
  },
  lisere: {
    ...StyleSheet.absoluteFill,
    ...contour(blancPartage(0.06)),
    margin: 8,
    borderRadius: rayonFixe(8),
    pointerEvents: 'none',
  },
  ligne: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  sceau: {
    width: 26,
    height: 26,
    borderRadius: rayonFixe(9),
    backgroundColor: encresPartage.accent,
    alignItems: 'center',
    justifyContent: 'center',
  },
  nom: { fontFamily: fontFamily.bold, fontSize: fs(14.5), letterSpacing: -0.44, color: encresPartage.texte },
  mention: { marginLeft: 'auto', fontFamily: monoFamilyV2.medium, fontSize: fs(9.5), fontVariant: ['tabular-nums'] },
  contenu: { flex: 1, justifyContent: 'center' },
  pied: { ...filet(blancPartage(0.08), 'haut'), paddingTop: 13 },
  invitation: { flexShrink: 1, fontFamily: fontFamily.regular, fontSize: fs(11) },
});
