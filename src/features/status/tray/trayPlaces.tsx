import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type DerivedValue, useAnimatedStyle } from 'react-native-reanimated';
import { TexteV2 } from '#/ui/text/TexteV2';
import { TAILLE_TRAY } from './ringLook';
import { AVATAR_OUVERT, type GabaritTiroir, type GeometrieTiroir } from './tiroirGeometrie';

interface Place {
  geo: DerivedValue<GeometrieTiroir>;
  gabarit: GabaritTiroir;
  index: number;
}

/** The ring's margin around its avatar, for each point of that avatar. */
const RETRAIT_ANNEAU = (TAILLE_TRAY - AVATAR_OUVERT) / 2 / AVATAR_OUVERT;

interface PlaceTuileProps extends Place {
  inerte: boolean;
  testID?: string;
  children: ReactNode;
}

/** Holds a ring or a dial so that its avatar lies on the disc that the geometry gives it. */
export function PlaceTuile({ geo, gabarit: { avatar }, index, inerte, testID, children }: PlaceTuileProps) {
  const place = useAnimatedStyle(() => {
    const g = geo.get().tuiles[index];
    if (!g) return { opacity: 0 };
    const retrait = RETRAIT_ANNEAU * g.taille;
    return {
      opacity: g.opacite,
      transform: [{ translateX: g.x - retrait }, { translateY: g.y - retrait }, { scale: g.taille / avatar }],
    };
  });
  return (
    <Animated.View aria-hidden={inerte} style={[styles.origine, inerte && styles.inerte, place]} testID={testID}>
      {children}
    </Animated.View>
  );
}

export function NomTuile({ geo, gabarit, index, nom, couleur }: Place & { nom: string; couleur: string }) {
  const width = gabarit.cellule - 4;
  const place = useAnimatedStyle(() => {
    const g = geo.get().tuiles[index];
    if (!g) return { opacity: 0 };
    return {
      opacity: g.opacite * g.opaciteNom,
      transform: [{ translateX: g.x + g.taille / 2 - width / 2 }, { translateY: g.yNom }],
    };
  });
  return (
    <Animated.View aria-hidden style={[styles.origine, styles.inerte, { width }, place]}>
      <TexteV2 align="center" couleur={couleur} maxFontSizeMultiplier={1.1} numberOfLines={1} typo="petit">
        {nom}
      </TexteV2>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  origine: { position: 'absolute', left: 0, top: 0, transformOrigin: 'top left' },
  inerte: { pointerEvents: 'none' },
});
