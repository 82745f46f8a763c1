import type { ReactNode } from 'react';
import { type AccessibilityRole, StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { RowFrame, spokenRow } from './RowFrame';

interface RangeeReglageProps {
  libelle: string;
  sousTexte?: string | undefined;
  valeur?: string | undefined;
  icone?: string;
  iconeDroite?: string;
  /** Takes the place of the value and of the icon after it. */
  droite?: ReactNode;
  onPress?: (() => void) | undefined;
  premiere?: boolean;
  desactive?: boolean;
  accessibilityRole?: AccessibilityRole;
  testID?: string;
}

/** A settings row: a fact to read or, with `onPress`, a control. */
export function RangeeReglage(props: RangeeReglageProps) {
  const { libelle, sousTexte, valeur, icone, iconeDroite = 'chevron-forward', droite, onPress, testID } = props;
  const { premiere = false, desactive = false, accessibilityRole = 'button' } = props;
  const set = useRefonteV2();
  const isBelow = useTexteGrand();
  const value =
    valeur && droite === undefined ? (
      <TexteV2
        couleur={set.texteSecondaire}
        numberOfLines={isBelow ? undefined : 1}
        style={!isBelow && styles.value}
        testID={testID && `${testID}-valeur`}
        typo="corpsSerre"
      >
        {valeur}
      </TexteV2>
    ) : null;
  const arrow = onPress ? <Icon color={set.texteTertiaire} name={iconeDroite} size={16} /> : null;
  const row = (
    <RowFrame
      below={isBelow && value}
      faded={desactive}
      leading={icone ? <Icon color={set.texte} name={icone} size={COMPOSANTS_V2.rangee.icone} /> : null}
      libelle={libelle}
      premiere={premiere}
      sousTexte={sousTexte}
      testID={onPress ? undefined : testID}
    >
      {!isBelow && value}
      {droite === undefined ? arrow : droite}
    </RowFrame>
  );
  if (!onPress) return row;
  return (
    <Touchable
      accessibilityLabel={spokenRow(libelle, sousTexte, valeur)}
      accessibilityRole={accessibilityRole}
      accessibilityState={{ disabled: desactive }}
      disabled={desactive}
      onPress={() => onPress()}
      scale="subtle"
      testID={testID}
    >
      {row}
    </Touchable>
  );
}

const styles = StyleSheet.create({ value: { flexShrink: 1, maxWidth: '50%' } });
