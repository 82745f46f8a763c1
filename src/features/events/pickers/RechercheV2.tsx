import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { familleV2, TYPO_V2 } from '#/design/tokens/textRoles';
import { Icon } from '#/ui/icon/Icon';
import { usePlafondSaisie } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface RechercheV2Props extends Omit<TextInputProps, 'value' | 'onChangeText' | 'placeholder'> {
  value: string;
  onChangeText: (texte: string) => void;
  placeholder: string;
}

const EFFACER = 18;

/** The search field at the top of a list. */
export function RechercheV2({ value, onChangeText, placeholder, accessibilityLabel, ...champ }: RechercheV2Props) {
  const { t } = useTranslation();
  const { carte, texte, texteTertiaire, sombre } = useRefonteV2();
  const plafond = usePlafondSaisie();
  return (
    <View style={[styles.boite, { backgroundColor: carte }]}>
      <Icon color={texteTertiaire} name="search-outline" size={COMPOSANTS_V2.rangee.icone} />
      <TextInput
        {...champ}
        accessibilityLabel={accessibilityLabel ?? placeholder}
        accessibilityRole="search"
        autoCorrect={false}
        maxFontSizeMultiplier={plafond}
        onChangeText={onChangeText}
        placeholder={placeholder}
        placeholderTextColor={texteTertiaire}
        style={[styles.champ, { color: texte, fontFamily: familleV2('corps', sombre) }]}
        value={value}
      />
      {value ? (
        <Touchable
          accessibilityLabel={t('wallSearch.clearSearch')}
          hitSlop={(MESURES_V2.cible - EFFACER) / 2}
          noScale
          onPress={() => onChangeText('')}
          testID="recherche-v2-effacer"
        >
          <Icon color={texteTertiaire} name="close-circle" size={EFFACER} />
        </Touchable>
      ) : null}
    </View>
  );
}

const { fontSize, letterSpacing } = TYPO_V2.corps;

const styles = StyleSheet.create({
  boite: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: HAUTEURS_V2.champ,
    paddingHorizontal: ESPACES_V2.l,
    borderRadius: RAYONS_V2.champ,
    borderCurve: 'continuous',
  },
  // Without the line height of its role: a phone would cut the text of a single line.
  champ: { flex: 1, minWidth: 0, paddingVertical: 0, outlineWidth: 0, fontSize, letterSpacing },
});
