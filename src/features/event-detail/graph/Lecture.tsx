/*
 * Lays out the words of one moment in two rows, or in three when the text is large. Side by side,
 * the total closes the first row, and the change joins the date in the second. Stacked, the total
 * moves down beside the date, and the change gets a third row with the closing words. Both layouts
 * share the same two prebuilt elements, so a change to either shows in both.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteGrand } from '#/ui/text/textScale';
import { HAUTEUR_LECTURE } from './geometry';

/** What the market was at a moment. */
export interface LectureDuPoint {
  date: string;
  /** By how much the followed share moved, if it did. */
  ecart: string | null;
  hausse: boolean;
  /** Whole ZUV, without the unit. */
  total: string;
  suite: string;
}

/**
 * Each value is also the last part of a translation key, so renaming one means changing the
 * translations and the function in GrapheMarche that returns it.
 */
type PlaceDeLIssue = 'mene' | 'egalite' | 'derriere';

interface LectureProps {
  lecture: LectureDuPoint;
  issue: string;
  place: PlaceDeLIssue;
}

/** How far the words may grow beside each other, and one under the other. */
const ECHELLES = { cote: 1.15, pile: 1.6 };

/** The words above the curve. They change under the finger, so their places stay. */
export function Lecture({ lecture: { date, ecart, total, suite }, issue, place }: LectureProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const enPile = useTexteGrand();
  // One line for each text and a cap on its growth, 1.15 side by side and 1.6 stacked, keep the
  // rows from changing height as the finger moves.
  const fixe = { maxFontSizeMultiplier: ECHELLES[enPile ? 'pile' : 'cote'], numberOfLines: 1 };
  const somme = (
    <TexteV2 {...fixe} style={styles.chiffres} typo="corpsSerreGras">
      {`${total} ZUV`}
    </TexteV2>
  );
  const paris = (
    <TexteV2 {...fixe} couleur={texteTertiaire} style={styles.chiffres} typo="meta">
      {suite}
    </TexteV2>
  );
  return (
    <View style={[styles.lecture, enPile && styles.pile]} testID="event-detail-lecture">
      <View style={[styles.ligne, enPile && styles.aLaLigne]}>
        <TexteV2 {...fixe} style={styles.cede} typo="corpsSerreGras">
          {issue}
        </TexteV2>
        <TexteV2 {...fixe} couleur={texteSecondaire} style={styles.place} typo="meta">
          {t(`refonteV2.detail.lecture.${place}`)}
        </TexteV2>
        {enPile ? null : somme}
      </View>
      <View style={styles.ligne}>
        <TexteV2 {...fixe} couleur={texteTertiaire} style={styles.moment} typo="meta">
          {ecart && !enPile ? `${date} · ${ecart}` : date}
        </TexteV2>
        {enPile ? somme : paris}
      </View>
      {enPile ? (
        <View style={styles.ligne}>
          <TexteV2 {...fixe} couleur={texteTertiaire} style={styles.moment} typo="meta">
            {ecart}
          </TexteV2>
          {paris}
        </View>
      ) : null}
    </View>
  );
}

/**
 * When the first row runs short, the outcome's name gives way and the figures do not shrink. The
 * place label grows to push the total to the right, and digits of equal width keep the numbers
 * from jittering.
 */
const styles = StyleSheet.create({
  lecture: { minHeight: HAUTEUR_LECTURE, justifyContent: 'center' },
  pile: { paddingBottom: ESPACES_V2.m },
  ligne: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.xs },
  aLaLigne: { flexWrap: 'wrap' },
  cede: { flexShrink: 1 },
  place: { flexGrow: 1 },
  moment: { flex: 1 },
  chiffres: { flexShrink: 0, fontVariant: ['tabular-nums'] },
});
