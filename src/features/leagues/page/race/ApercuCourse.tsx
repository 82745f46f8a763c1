import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { cardStyles } from '#/features/leagues/page/kit/cardStyles';
import { Placeholders } from '#/features/leagues/page/kit/Placeholders';
import type { SeasonRace } from '#/features/leagues/seasonRace';
import { LienV2 } from '#/ui/controls/LienV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { RaceNote } from './RaceNote';
import { RunnerRow } from './RunnerRow';

interface Props extends Pick<SeasonRace, 'coureurs' | 'moi'> {
  limite: number;
  chargement: boolean;
  enPanne: boolean;
  onClassement: () => void;
}

/** The head of the season race. */
export const ApercuCourse = memo(function ApercuCourse(props: Props) {
  const { coureurs, moi, limite, chargement, enPanne, onClassement } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const shown = coureurs.slice(0, limite);
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <TexteV2 accessibilityRole="header" style={styles.title} typo="titreSection">
          {t('refonte.ligue.course')}
        </TexteV2>
        <LienV2
          couleur={p.texteSecondaire}
          libelle={t('refonte.ligue.classement')}
          noScale
          onPress={onClassement}
          testID="ligue-vers-classement"
        />
      </View>
      <RaceNote>{t('refonteV2.ligue.courseSousTitre')}</RaceNote>
      {enPanne ? <RaceNote>{t('refonte.etatsSocial.classementPanneTitre')}</RaceNote> : null}
      <View style={styles.rows}>
        {shown.map((runner) => (
          <RunnerRow
            isMe={runner.id === moi?.id}
            key={runner.id}
            look="preview"
            runner={runner}
            style={[cardStyles.row, styles.row, runner.id === moi?.id && { backgroundColor: p.secondaire }]}
          />
        ))}
        {shown.length === 0 && chargement ? <Placeholders count={3} hauteur={44} /> : null}
        {shown.length === 0 && !chargement && !enPanne ? <RaceNote>{t('refonte.ligue.courseVide')}</RaceNote> : null}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  section: { gap: ESPACES_V2.xs, marginTop: MESURES_V2.sectionsDenses },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: ESPACES_V2.ml,
    marginHorizontal: MESURES_V2.marge,
  },
  title: { flexGrow: 1, flexShrink: 1 },
  rows: { marginTop: ESPACES_V2.m },
  row: {
    minHeight: 52,
    marginHorizontal: MESURES_V2.marge,
    paddingHorizontal: ESPACES_V2.l,
    borderRadius: RAYONS_V2.carteListe,
    borderCurve: 'continuous',
  },
});
