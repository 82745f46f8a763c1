/*
 * Lists labels and values in a card, one row for each pair. GroupeRecap draws the label and gives
 * the whole row a single spoken phrase, while Valeur chooses the look of the figure. The strings
 * are shown as they arrive, and the flags of a row change only its look.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { TexteR } from '#/ui/text/TexteR';

export interface LigneRecap {
  libelle: string;
  /** Already written as it is shown. */
  valeur: string;
  /** Smaller, just before the value. */
  precision?: string | undefined;
  /**
   * Heavier type for the label and the value. From the second row on, it also sets the row apart
   * with a line and more space above, as for a total.
   */
  forte?: boolean | undefined;
  gain?: boolean | undefined;
  /**
   * Takes precedence in Valeur: the pill shows valeur alone, in one type and one ink, whatever
   * forte and gain say.
   */
  pastille?: boolean | undefined;
}

function Valeur({ valeur, precision, forte = false, gain = false, pastille = false }: LigneRecap) {
  const set = useRefonte();
  if (pastille) {
    return (
      <View style={[styles.pastille, { backgroundColor: set.selection }]}>
        <TexteR couleur={set.vertTexte} numberOfLines={1} typo="corpsGras">
          {valeur}
        </TexteR>
      </View>
    );
  }
  return (
    <TexteR
      align="right"
      couleur={gain ? set.vertTexte : set.texte}
      style={styles.valeur}
      typo={forte ? 'corpsGras' : 'corpsFort'}
    >
      {precision ? <TexteR couleur={set.texteSecondaire} typo="meta">{`${precision} `}</TexteR> : null}
      {valeur}
    </TexteR>
  );
}

/** The figures of an action, before or after it. */
export function GroupeRecap({ lignes }: { lignes: readonly LigneRecap[] }) {
  const set = useRefonte();
  const { t } = useTranslation();
  return (
    <View style={[styles.carte, { backgroundColor: set.carte }]}>
      {lignes.map((ligne, rang) => {
        // The label is also the React key, so two rows of one list must not share it. The spoken
        // value puts precision first: "soit" and "120" are read as "soit 120". The first row gets
        // no line even when it is strong, since there is no row above to part it from.
        const { libelle, valeur, precision, forte } = ligne;
        return (
          <View
            accessibilityLabel={t('refonte.pari.optionA11y', {
              libelle,
              valeur: precision ? `${precision} ${valeur}` : valeur,
            })}
            accessible
            key={libelle}
            style={[styles.ligne, forte && rang > 0 && [styles.total, filet(set.contour, 'haut')]]}
          >
            <TexteR
              couleur={forte ? set.texte : set.texteSecondaire}
              style={styles.libelle}
              typo={forte ? 'corpsFort' : 'corps'}
            >
              {libelle}
            </TexteR>
            <Valeur {...ligne} />
          </View>
        );
      })}
    </View>
  );
}

/**
 * The value does not shrink but stops at 75% of the row, so a long label is the one that gives way
 * and wraps. Rows align on the baseline of their text, and the pill opts out to sit in the middle.
 */
const styles = StyleSheet.create({
  carte: {
    borderRadius: RAYONS.controle,
    borderCurve: 'continuous',
    paddingHorizontal: ESPACES.l,
    paddingVertical: ESPACES.xs,
  },
  ligne: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: ESPACES.ml,
    paddingVertical: ESPACES.m,
  },
  total: { marginTop: ESPACES.xs, paddingTop: ESPACES.ml },
  libelle: { flexShrink: 1 },
  valeur: { flexShrink: 0, maxWidth: '75%', fontVariant: ['tabular-nums'] },
  pastille: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: HAUTEURS.pastille - 2,
    paddingHorizontal: ESPACES.m,
    borderRadius: RAYONS.pastille,
    borderCurve: 'continuous',
  },
});
