import { StyleSheet, View } from 'react-native';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import type { ApercuStatut } from '#/features/status/statusPreviews';
import { usePoliceChargee } from '#/features/status/text/statusFonts';
import { Icon } from '#/ui/icon/Icon';
import { GradientFill } from '#/ui/images/GradientFill';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';

/** A miniature, not something to read: smaller letters look better here than a word that breaks. */
const MINIATURE = 7;
const LETTER = 0.6;

function letterSize(text: string, disc: number) {
  const longest = Math.max(...text.split(/\s+/).map(({ length }) => length));
  const fits = Math.floor((0.88 * disc) / (LETTER * longest));
  return Math.max(MINIATURE, Math.min(fits, Math.max(TAILLE_MIN_V2, Math.round(0.14 * disc))));
}

/** A status in a disc: its picture, or its background with its first words or its glyph. */
export function RingPreview({ apercu, taille }: { apercu: ApercuStatut; taille: number }) {
  const policeEstLa = usePoliceChargee(apercu.genre === 'fond' && apercu.texte ? apercu.police : null, true);
  if (apercu.genre === 'image') {
    return (
      <OptimizedImage
        autoplay={false}
        borderRadius={taille / 2}
        contentFit="cover"
        recyclingKey={apercu.url}
        size={taille}
        testID="anneau-apercu-image"
        uri={apercu.url}
      />
    );
  }
  const { couleurs, encre, texte, glyphe, police } = apercu;
  const fontSize = letterSize(texte ?? '', taille);
  const lettres = { fontSize, lineHeight: Math.round(1.2 * fontSize), paddingHorizontal: Math.round(0.06 * taille) };
  return (
    <View
      style={[styles.disque, { width: taille, height: taille, borderRadius: taille / 2 }]}
      testID="anneau-apercu-fond"
    >
      <GradientFill colors={couleurs} diagonal />
      {texte ? (
        <TexteV2
          align="center"
          couleur={encre}
          numberOfLines={taille >= 50 ? 3 : 2}
          scalable={false}
          style={[lettres, police && policeEstLa ? { fontFamily: police } : null]}
          typo="petitGras"
        >
          {texte}
        </TexteV2>
      ) : null}
      {!texte && glyphe ? <Icon color={encre} name={glyphe} size={Math.round(0.36 * taille)} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ disque: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
