/*
 * Writes a share tag at the end of each line and, where a name is given, the name to its left. All
 * tags are placed in one go, because each one's top depends on its neighbours; name and tag then
 * share that top. The followed level is filled with the strong ink, the others with a light tint
 * of their own colour or a neutral grey.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { withAlpha } from '#/design/images/withAlpha';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { DENSITES_CAMP_V2 } from '#/design/tokens/colors';
import { TexteV2 } from '#/ui/text/TexteV2';
import { ETIQUETTE, HAUTEUR_CADRE, placerNiveaux } from './geometry';

interface Niveau {
  code: string;
  /** Given where colours alone can't tell the lines apart. */
  nom: string | null;
  part: number;
  /**
   * Where the tag would be centred if it had the column to itself.
   */
  y: number;
  /** None stays grey. */
  encre: string | null;
  suivi: boolean;
}

/** A name stands just above its line. */
const LEVEE = 8;

/** Where each line has come to, written at its end. */
export function Niveaux({ niveaux, gauche }: { niveaux: readonly Niveau[]; gauche: number }) {
  const p = useRefonteV2();
  // Tops come back in the order of the input, so the rank below pairs them. Centres 50 and 55 give
  // 40 and 62: the second is pushed down to keep 22 between tops. The bounds are the whole frame,
  // not just the plot.
  const tops = placerNiveaux(
    niveaux.map(({ y }) => y),
    0,
    HAUTEUR_CADRE,
  );
  // The token is in percent, while the alpha is wanted between 0 and 1.
  const densite = DENSITES_CAMP_V2[p.sombre ? 'sombre' : 'clair'].repos / 100;
  return niveaux.map(({ code, nom, part, encre, suivi }, rang) => {
    const fond = encre ? withAlpha(encre, densite) : p.secondaire;
    const top = tops[rang] ?? 0;
    return (
      <Fragment key={code}>
        {nom ? (
          <View style={[styles.nom, { top: Math.max(0, top - LEVEE), width: gauche - ETIQUETTE.ecart }]}>
            <TexteV2
              couleur={encre ?? p.texteSecondaire}
              numberOfLines={1}
              scalable={false}
              style={[styles.surCarte, { backgroundColor: withAlpha(p.carte, 0.8) }]}
              typo="petitGras"
            >
              {nom}
            </TexteV2>
          </View>
        ) : null}
        <View
          style={[styles.etiquette, { left: gauche + ETIQUETTE.ecart, top, backgroundColor: suivi ? p.encre : fond }]}
          testID={`niveau-${code}`}
        >
          <TexteV2
            couleur={suivi ? p.surEncre : (encre ?? p.texteSecondaire)}
            numberOfLines={1}
            scalable={false}
            style={styles.texte}
            typo="metaGras"
          >
            {formatPct(part)}
          </TexteV2>
        </View>
      </Fragment>
    );
  });
}

/**
 * Tags and names let touches through, so they don't get in the way of the graph's gesture.
 */
const styles = StyleSheet.create({
  etiquette: {
    position: 'absolute',
    width: ETIQUETTE.largeur,
    height: ETIQUETTE.hauteur,
    borderRadius: ETIQUETTE.rayon,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  nom: { position: 'absolute', left: 0, alignItems: 'flex-end', pointerEvents: 'none' },
  surCarte: { maxWidth: '60%', paddingHorizontal: 3, borderRadius: ETIQUETTE.rayon },
  texte: { fontVariant: ['tabular-nums'] },
});
