import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { choiceOutline } from '#/features/leagues/settings/identity/choiceOutline';
import { LibelleChamp } from '#/features/leagues/settings/identity/fields';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

const OPTIONS = [
  { value: 'PRIVATE', title: 'groups.private', detail: 'groups.privateDesc' },
  { value: 'PUBLIC', title: 'groups.public', detail: 'groups.publicDesc' },
] as const;

export type ChosenPrivacy = (typeof OPTIONS)[number]['value'];

interface ChoixConfidentialiteProps {
  valeur: ChosenPrivacy;
  onChange: (privacy: ChosenPrivacy) => void;
}

export function ChoixConfidentialite({ valeur, onChange }: ChoixConfidentialiteProps) {
  const { t } = useTranslation();
  const { carte, texte, texteTertiaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  return (
    <View>
      <LibelleChamp libelle={t('groups.privacyLabel')} />
      <View
        accessibilityLabel={t('groups.privacyLabel')}
        accessibilityRole="radiogroup"
        style={[styles.tiles, !isStacked && styles.row]}
      >
        {OPTIONS.map(({ value, title, detail }) => (
          <Touchable
            accessibilityLabel={`${t(title)}, ${t(detail)}`}
            accessibilityRole="radio"
            accessibilityState={{ checked: value === valeur }}
            flat
            key={value}
            onPress={() => onChange(value)}
            style={[
              styles.tile,
              !isStacked && styles.half,
              { backgroundColor: carte },
              choiceOutline(value === valeur, texte),
            ]}
            testID={`ligue-confidentialite-${value}`}
          >
            <TexteV2 typo="titreCarte">{t(title)}</TexteV2>
            <TexteV2 couleur={texteTertiaire} typo="meta">
              {t(detail)}
            </TexteV2>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: ESPACES_V2.m },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
  tile: { gap: ESPACES_V2.micro, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.champ, borderCurve: 'continuous' },
});
