import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { centimesToZuv } from '#/core/format/currency';
import { useTypedDigits } from '#/core/money/typedAmount';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { familleV2, TYPO_V2 } from '#/design/tokens/textRoles';
import { showKeyboard } from '#/ui/controls/showKeyboard';
import { TexteV2 } from '#/ui/text/TexteV2';
import { usePlafondSaisie } from '#/ui/text/textScale';
import { Pressable } from '#/ui/touch/Pressable';

/** A longer figure would no longer be written in plain digits. */
const CHIFFRES_MAX = 12;

interface Props {
  libelle: string;
  centimes: number | undefined;
  onSaisie: (chiffres: string) => void;
  testID: string;
}

export function TuileMontant({ libelle, centimes, onSaisie, testID }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const plafond = usePlafondSaisie();
  const champ = useRef<TextInputInstance>(null);
  const [enSaisie, setEnSaisie] = useState(false);
  const unite = t('refonte.montant.unite');
  const chiffres = centimes === undefined ? '' : String(centimesToZuv(centimes));
  const saisie = useTypedDigits(chiffres, onSaisie, CHIFFRES_MAX);
  return (
    <Pressable
      accessible={false}
      onPress={() => showKeyboard(champ.current)}
      style={[styles.tuile, { backgroundColor: p.carte }]}
      tabIndex={-1}
      testID={testID}
    >
      <TexteV2 couleur={p.texteSecondaire} typo="meta">
        {libelle}
      </TexteV2>
      <View style={styles.ligne}>
        <TextInput
          accessibilityLabel={`${libelle} (${unite})`}
          keyboardType="number-pad"
          maxFontSizeMultiplier={plafond}
          onBlur={() => setEnSaisie(false)}
          onChangeText={saisie.onChangeText}
          onFocus={() => setEnSaisie(true)}
          placeholder="0"
          placeholderTextColor={p.texteTertiaire}
          ref={champ}
          style={[styles.champ, { color: p.texte, fontFamily: familleV2('titreSection', p.sombre) }]}
          testID={`${testID}-champ`}
          value={enSaisie || centimes === undefined ? saisie.value : formatZuv(centimes, { unite: false })}
        />
        <TexteV2 couleur={p.texteTertiaire} typo="uniteSerree">
          {unite}
        </TexteV2>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tuile: {
    flex: 1,
    gap: ESPACES_V2.xs,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.champ,
  },
  ligne: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.xs },
  champ: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontSize: TYPO_V2.titreSection.fontSize,
    fontVariant: ['tabular-nums'],
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});
