import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour, filet } from '#/design/tokens/surfaceStyles';
import { FLECHES_DU_CLAVIER } from '#/ui/controls/flechesDuClavier';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { ReportCategory } from './moderationApi';
import { REPORT_CATEGORIES } from './report';

interface ReportReasonsProps {
  chosen: ReportCategory | null;
  onChoose: (category: ReportCategory) => void;
}

export function ReportReasons({ chosen, onChoose }: ReportReasonsProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View
      {...FLECHES_DU_CLAVIER}
      accessibilityLabel={t('report.motif')}
      accessibilityRole="radiogroup"
      style={[styles.group, { backgroundColor: p.surFeuille }]}
    >
      {REPORT_CATEGORIES.map((category, place) => {
        const checked = category === chosen;
        return (
          <Touchable
            accessibilityRole="radio"
            accessibilityState={{ selected: checked, checked }}
            activeOpacity={0.85}
            key={category}
            noScale
            onPress={() => onChoose(category)}
            style={[styles.row, place > 0 && filet(p.filet, 'haut')]}
          >
            <TexteV2 style={styles.label} typo="corpsFort">
              {t(`social.reportCategory.${category}`)}
            </TexteV2>
            <View style={[styles.radio, checked ? { backgroundColor: p.texte } : contour(p.anneauVide, 1.5)]}>
              {checked ? <View style={[styles.centre, { backgroundColor: p.surFeuille }]} /> : null}
            </View>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous', overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: 46,
    paddingVertical: ESPACES_V2.xs,
    paddingHorizontal: ESPACES_V2.l,
  },
  label: { flex: 1 },
  radio: { width: 20, height: 20, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  centre: { width: 8, height: 8, borderRadius: 4 },
});
