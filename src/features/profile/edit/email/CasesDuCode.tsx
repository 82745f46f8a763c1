import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import { chiffresSaisis, LONGUEUR_CODE } from '#/features/auth/fields/codeDigits';
import { TexteV2 } from '#/ui/text/TexteV2';

const UNSEEN = 'transparent';
const PLACES = Array.from({ length: LONGUEUR_CODE }, (_, place) => place);

/** One real field lies over the cells, so that a touch, a paste and the phone's autofill all reach it. */
export function CasesDuCode({ code, onChange }: { code: string; onChange: (digits: string) => void }) {
  const { t } = useTranslation();
  const { surFeuille, texte } = useRefonteV2();
  const [hasFocus, setFocus] = useState(false);
  const next = hasFocus ? Math.min(code.length, LONGUEUR_CODE - 1) : undefined;
  return (
    <View>
      <View aria-hidden style={styles.cells}>
        {PLACES.map((place) => (
          <View
            key={place}
            style={[
              styles.cell,
              contour(place === next ? texte : UNSEEN, COMPOSANTS_V2.champ.contourActif),
              { backgroundColor: surFeuille },
            ]}
          >
            <TexteV2 typo="montant">{code[place]}</TexteV2>
          </View>
        ))}
      </View>
      <TextInput
        accessibilityHint={t('profile.edit.codePlaceholder')}
        accessibilityLabel={t('profile.edit.codeLabel')}
        autoComplete="one-time-code"
        caretHidden
        inputMode="numeric"
        onBlur={() => setFocus(false)}
        // A length of the field's own would cut a pasted "123 456" before its blank is dropped.
        onChangeText={(text) => onChange(chiffresSaisis(text))}
        onFocus={() => setFocus(true)}
        style={[styleTexteV2('montant'), StyleSheet.absoluteFill, styles.field]}
        testID="email-code"
        textContentType="oneTimeCode"
        value={code}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', gap: ESPACES_V2.m },
  cell: {
    flex: 1,
    height: 52,
    borderRadius: RAYONS_V2.vignette,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
  field: { opacity: 0.02, color: UNSEEN },
});
