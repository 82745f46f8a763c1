import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { LIMITE_DESCRIPTION_PACK, LIMITE_NOM_PACK } from '#/features/sonic-stickers/packs/packRules';
import type { ChampV2Props } from '#/ui/controls/ChampV2';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { TexteV2 } from '#/ui/text/TexteV2';

interface LibelleChampPackV2Props {
  libelle: string;
  n: number;
  max: number;
  style?: StyleProp<ViewStyle>;
}

function LibelleChampPackV2({ libelle, n, max, style }: LibelleChampPackV2Props) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={[styles.row, style]}>
      <TexteV2 couleur={texteTertiaire} typo="libelle">
        {libelle}
      </TexteV2>
      <TexteV2 aria-hidden couleur={texteTertiaire} style={styles.counter} typo="meta">
        {t('refonteV2.boutique.packs.compteurCaracteres', { n, max })}
      </TexteV2>
    </View>
  );
}

const FIELDS = {
  name: { label: 'sonic.packs.nameLabel', placeholder: 'sonic.packs.namePlaceholder', max: LIMITE_NOM_PACK },
  description: {
    label: 'sonic.packs.descriptionLabel',
    placeholder: 'sonic.packs.descriptionPlaceholder',
    max: LIMITE_DESCRIPTION_PACK,
  },
} as const;

interface PackFieldProps extends ChampV2Props {
  field: keyof typeof FIELDS;
  value: string;
}

/** A pack's name or description, under its label and counter. */
export function PackField({ field, ...input }: PackFieldProps) {
  const { t } = useTranslation();
  const { label, placeholder, max } = FIELDS[field];
  const n = input.value.length;
  return (
    <>
      <LibelleChampPackV2 libelle={t(label)} max={max} n={n} style={styles.label} />
      <ChampV2
        {...input}
        accessibilityHint={t('sonic.packs.compteurA11y', { n, max })}
        accessibilityLabel={t(label)}
        maxLength={max}
        multiline={field === 'description'}
        placeholder={t(placeholder)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.m,
  },
  counter: { fontVariant: ['tabular-nums'] },
  label: { marginTop: ESPACES_V2.l, marginBottom: ESPACES_V2.s, marginHorizontal: ESPACES_V2.xs },
});
