import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { libelleCompte } from '#/ui/controls/cible';
import { FLECHES_DU_CLAVIER } from '#/ui/controls/flechesDuClavier';
import { ECART_SEGMENTS, MESURES_SEGMENTS } from '#/ui/controls/geometrieCurseur';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface SegmentDeParis {
  cle: string;
  libelle: string;
  /** Null while nobody knows it, which isn't 0. */
  compte: number | null;
}

interface SegmentsMesParisProps {
  segments: readonly SegmentDeParis[];
  /** Its place in the list. */
  actif: number;
  onChange: (place: number) => void;
}

/** The bets by what has become of them. */
export function SegmentsMesParis({ segments, actif, onChange }: SegmentsMesParisProps) {
  const p = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  return (
    <View
      {...FLECHES_DU_CLAVIER}
      accessibilityRole="tablist"
      style={[styles.piste, tresGrand && styles.aLaLigne, { backgroundColor: p.carte }]}
    >
      {segments.map(({ cle, libelle, compte }, place) => {
        const choisi = place === actif;
        return (
          <Touchable
            accessibilityLabel={libelleCompte(libelle, compte ?? undefined)}
            accessibilityRole="tab"
            accessibilityState={{ selected: choisi }}
            containerStyle={tresGrand ? styles.moitie : styles.part}
            hitSlop={tresGrand ? undefined : CIBLE}
            key={cle}
            noScale
            onPress={() => onChange(place)}
            style={[styles.segment, choisi && { backgroundColor: p.sombre ? p.secondaire : p.page }]}
            testID={`mes-paris-segment-${cle}`}
          >
            <TexteV2
              align="center"
              couleur={choisi ? p.texte : p.texteSecondaire}
              numberOfLines={2}
              typo={choisi ? 'metaGras' : 'metaFort'}
            >
              {libelle}
              {compte === null ? null : (
                <TexteV2 couleur={p.texteTertiaire} typo="petit">{` ${formatNombre(compte)}`}</TexteV2>
              )}
            </TexteV2>
          </Touchable>
        );
      })}
    </View>
  );
}

const { hauteur, rembourrage, rembourrageV, rayon, rayonPiste, margeTactile } = MESURES_SEGMENTS.normal;
const CIBLE = { top: margeTactile, bottom: margeTactile };

const styles = StyleSheet.create({
  piste: {
    flexDirection: 'row',
    gap: ECART_SEGMENTS,
    marginTop: ESPACES_V2.lx,
    marginBottom: ESPACES_V2.l,
    marginHorizontal: MESURES_V2.marge,
    paddingHorizontal: rembourrage,
    paddingVertical: rembourrageV,
    borderRadius: rayonPiste,
    borderCurve: 'continuous',
  },
  aLaLigne: { flexWrap: 'wrap' },
  part: { flex: 1 },
  moitie: { flexBasis: '48%', flexGrow: 1 },
  segment: {
    flexGrow: 1,
    minHeight: hauteur,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rayon,
    borderCurve: 'continuous',
  },
});
