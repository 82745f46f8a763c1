import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { MarqueCaseV2 } from '#/ui/controls/MarqueCaseV2';
import { RadioDessinee } from '#/ui/controls/RadioDessinee';
import { Rangee } from '#/ui/controls/Rangee';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Done hands the value over, and leaves it to the owner to close the sheet. */
export interface RuleSheet<Value> {
  visible: boolean;
  onFermer: () => void;
  onValider: (value: Value) => void;
}

/** Starts from the given value at each opening, and when that changes while the sheet is open. */
export function useWorkingCopy<Value>(given: Value, visible: boolean) {
  const [copy, setCopy] = useState(given);
  const source = visible ? JSON.stringify(given) : undefined;
  const [copied, setCopied] = useState(source);
  if (source !== copied) {
    setCopied(source);
    if (visible) setCopy(given);
  }
  return [copy, setCopy] as const;
}

interface RangeeChoixProps {
  titre: string;
  precision?: string | undefined;
  choisie: boolean;
  plusieurs?: boolean;
  onPress: () => void;
  premiere?: boolean;
  testID: string;
}

export function RangeeChoix({ titre, precision, plusieurs = false, ...row }: RangeeChoixProps) {
  const { surFeuille } = useRefonteV2();
  const mark = plusieurs ? (
    <MarqueCaseV2 cochee={row.choisie} fond={surFeuille} />
  ) : (
    <RadioDessinee choisie={row.choisie} />
  );
  const role = plusieurs ? 'checkbox' : 'radio';
  return <Rangee {...row} accessibilityRole={role} droite={mark} libelle={titre} noScale sousTexte={precision} />;
}

export function GroupeDeFeuille({
  accessibilityRole,
  children,
}: {
  accessibilityRole?: 'radiogroup';
  children: ReactNode;
}) {
  return (
    <View accessibilityRole={accessibilityRole} style={styles.group}>
      <GroupeRangees dansFeuille>{children}</GroupeRangees>
    </View>
  );
}

export function SheetNote({ children }: { children: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteSecondaire} style={styles.note} typo="corpsSerre">
      {children}
    </TexteV2>
  );
}

export function Terminer({ onPress, testID }: { onPress: () => void; testID: string }) {
  const { t } = useTranslation();
  return (
    <BoutonV2
      libelle={t('common.done')}
      onPress={onPress}
      pleineLargeur
      taille="feuille"
      testID={testID}
      variante="principal"
    />
  );
}

const styles = StyleSheet.create({
  group: { marginTop: ESPACES_V2.l },
  note: { marginTop: ESPACES_V2.m, marginHorizontal: ESPACES_V2.xs },
});
