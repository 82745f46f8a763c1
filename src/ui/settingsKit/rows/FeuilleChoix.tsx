import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { Choice } from './choices';
import { RangeeRadio } from './RangeeRadio';

interface FeuilleChoixProps<Value extends string> {
  visible: boolean;
  titre: string;
  choix: readonly Choice<Value>[];
  valeur: string | null | undefined;
  note?: string;
  /** The sheet stays open: its owner closes it. */
  onChoisir: (valeur: Value) => void;
  onClose: () => void;
  testID: string;
}

export function FeuilleChoix<Value extends string>(props: FeuilleChoixProps<Value>) {
  const { visible, titre, choix, valeur, note, onChoisir, onClose, testID } = props;
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <FeuilleV2 hauteur={0.8} onClose={onClose} titre={titre} visible={visible}>
      <View accessibilityLabel={titre} accessibilityRole="radiogroup" style={styles.choices}>
        <GroupeRangees dansFeuille>
          {choix.map((one) => (
            <RangeeRadio
              choisi={one.valeur === valeur}
              key={one.valeur}
              libelle={t(one.cle)}
              onPress={() => onChoisir(one.valeur)}
              sousTexte={one.cleAide && t(one.cleAide)}
              testID={`${testID}-${one.valeur}`}
            />
          ))}
        </GroupeRangees>
      </View>
      {note ? (
        <TexteV2 couleur={texteTertiaire} style={styles.note} typo="meta">
          {note}
        </TexteV2>
      ) : null}
    </FeuilleV2>
  );
}

const styles = StyleSheet.create({
  choices: { marginTop: ESPACES_V2.l },
  note: { marginTop: ESPACES_V2.l, marginHorizontal: ESPACES_V2.xs },
});
