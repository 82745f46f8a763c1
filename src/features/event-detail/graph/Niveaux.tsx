import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { withAlpha } from '#/design/images/withAlpha';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { DENSITES_CAMP_V2 } from '#/design/tokens/colors';
import { TexteV2 } from '#/ui/text/TexteV2';
import { ETIQUETTE, HAUTEUR_CADRE, placerNiveaux } from './geometry';

interface Niveau {
  code: string;
  part: number;
  y: number;
  /** None stays grey. */
  encre: string | null;
  suivi: boolean;
}

/** Where each line has come to, written at its end. */
export function Niveaux({ niveaux, gauche }: { niveaux: readonly Niveau[]; gauche: number }) {
  const p = useRefonteV2();
  const tops = placerNiveaux(
    niveaux.map(({ y }) => y),
    0,
    HAUTEUR_CADRE,
  );
  const densite = DENSITES_CAMP_V2[p.sombre ? 'sombre' : 'clair'].repos / 100;
  return niveaux.map(({ code, part, encre, suivi }, rang) => {
    const fond = encre ? withAlpha(encre, densite) : p.secondaire;
    return (
      <View
        key={code}
        style={[
          styles.etiquette,
          { left: gauche + ETIQUETTE.ecart, top: tops[rang], backgroundColor: suivi ? p.encre : fond },
        ]}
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
    );
  });
}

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
  texte: { fontVariant: ['tabular-nums'] },
});
