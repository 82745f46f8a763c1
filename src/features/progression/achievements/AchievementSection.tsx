import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { announce } from '#/core/format/spoken';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import type { Achievement } from '#/features/members/profileRecords';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TitreSectionProgression } from '#/ui/text/TitreSectionProgression';
import { VERROUILLES_MONTRES } from './achievementRules';

export const DEBLOQUES_MONTRES = 4;

const SECTIONS = {
  debloques: {
    first: DEBLOQUES_MONTRES,
    title: 'refonteV2.progression.debloques',
    all: 'refonteV2.progression.voirDebloques',
  },
  verrouilles: {
    first: VERROUILLES_MONTRES,
    title: 'refonteV2.progression.verrouilles',
    all: 'refonteV2.progression.voirVerrouilles',
  },
} as const;

interface AchievementSectionProps {
  kind: keyof typeof SECTIONS;
  achievements: readonly Achievement[];
  isExpanded: boolean;
  onExpand: () => void;
  /** Answers a keyed row. */
  rowOf: (achievement: Achievement) => ReactNode;
}

export function AchievementSection({ kind, achievements, isExpanded, onExpand, rowOf }: AchievementSectionProps) {
  const { t } = useTranslation();
  if (achievements.length === 0) return null;
  const { first, title, all } = SECTIONS[kind];
  const shown = isExpanded ? achievements : achievements.slice(0, first);
  const hidden = achievements.length - shown.length;
  const expand = () => {
    onExpand();
    announce(t('profile.succes.plusAffiches', { count: hidden }));
  };
  return (
    <>
      <TitreSectionProgression droite={formatNombre(achievements.length)} style={styles.title} titre={t(title)} />
      <View style={styles.rows}>
        {shown.map(rowOf)}
        {hidden > 0 ? (
          <BoutonV2
            libelle={t(all, { count: achievements.length })}
            onPress={expand}
            pleineLargeur
            style={styles.all}
            taille="grand"
            testID={`succes-voir-${kind}`}
          />
        ) : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: MESURES_V2.sectionsDenses, marginBottom: ESPACES_V2.xs },
  rows: { marginHorizontal: MESURES_V2.marge },
  all: { marginTop: ESPACES_V2.m },
});
