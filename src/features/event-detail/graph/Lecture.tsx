import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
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
  const enPile = useTexteTresGrand();
  const fixe = { maxFontSizeMultiplier: ECHELLES[enPile ? 'pile' : 'cote'], numberOfLines: 1 };
  return (
    <View style={[styles.lecture, enPile ? styles.pile : styles.cote]} testID="event-detail-lecture">
      <View style={styles.gauche}>
        <View style={styles.tete}>
          <TexteV2 {...fixe} style={styles.issue} typo="corpsSerreGras">
            {issue}
          </TexteV2>
          <TexteV2 {...fixe} typo="corpsSerreGras">
            {t(`refonteV2.detail.lecture.${place}`)}
          </TexteV2>
          {ecart ? (
            <TexteV2 {...fixe} couleur={texteSecondaire} style={styles.ecart} typo="metaFort">
              {ecart}
            </TexteV2>
          ) : null}
        </View>
        <TexteV2 {...fixe} couleur={texteTertiaire} typo="meta">
          {date}
        </TexteV2>
      </View>
      <View style={enPile ? styles.tete : styles.droite}>
        <TexteV2 {...fixe} style={styles.chiffres} typo="corpsSerreGras">
          {`${total} ZUV`}
        </TexteV2>
        <TexteV2 {...fixe} couleur={texteTertiaire} style={styles.chiffres} typo="meta">
          {suite}
        </TexteV2>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lecture: {
    minHeight: HAUTEUR_LECTURE,
  },
  cote: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: ESPACES_V2.ml },
  pile: { paddingBottom: ESPACES_V2.m },
  gauche: { flexShrink: 1 },
  tete: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.xs },
  issue: { flexShrink: 1 },
  ecart: { marginLeft: ESPACES_V2.micro },
  droite: { alignItems: 'flex-end', flexShrink: 0 },
  chiffres: { fontVariant: ['tabular-nums'] },
});
