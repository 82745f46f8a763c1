import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { evolutionDuRang } from './rankingRules';

const SENS = {
  monte: { icone: 'chevron-up', typo: 'metaGras', encre: 'texte', lu: 'refonte.classement.a11yMonte' },
  descend: { icone: 'chevron-down', typo: 'metaFort', encre: 'texteTertiaire', lu: 'refonte.classement.a11yDescend' },
} as const;

export function EvolutionDuRang({ rankChange }: { rankChange: number | null | undefined }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const evolution = evolutionDuRang(rankChange);
  if (!evolution) return null;
  const { icone, typo, encre, lu } = SENS[evolution.sens];
  return (
    <View
      accessibilityLabel={t(lu, { count: evolution.places })}
      accessibilityRole="image"
      accessible
      style={styles.groupe}
    >
      <Icon color={p[encre]} name={icone} size={12} />
      <TexteV2 couleur={p[encre]} typo={typo}>
        {formatNombre(evolution.places)}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  groupe: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: ESPACES_V2.micro },
});
