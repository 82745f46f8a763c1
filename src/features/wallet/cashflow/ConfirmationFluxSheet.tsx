import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useV2Palette } from '#/design/theme/useTheme';
import { type PoigneeDeSheet, Sheet } from '#/ui/sheets/Sheet';
import { Touchable } from '#/ui/touch/Touchable';
import { BoutonFlux, flowButton } from './kit/frame';
import { Prose } from './kit/RoleText';
import { type SummaryLine, type SummaryTotal, TransactionSummary } from './kit/TransactionSummary';

interface ConfirmationFluxSheetProps {
  titre: string;
  consequence: string;
  lignes: readonly SummaryLine[];
  total: SummaryTotal;
  labelConfirmer: string;
  labelAnnuler: string;
  onConfirmer: () => void;
  onAnnuler: () => void;
  testID?: string;
  ref?: Ref<PoigneeDeSheet>;
}

/** Its owner opens and closes it: neither button does. */
export function ConfirmationFluxSheet({
  titre,
  consequence,
  lignes,
  total,
  labelConfirmer,
  labelAnnuler,
  onConfirmer,
  onAnnuler,
  testID,
  ref,
}: ConfirmationFluxSheetProps) {
  const { surfaceElevated } = useV2Palette();
  return (
    <Sheet contentHorizontalPadding={16} dynamicSizing ref={ref} scrollable testID={testID}>
      <View style={styles.content}>
        <Prose accessibilityRole="header" typo="sheetTitle">
          {titre}
        </Prose>
        <Prose ink="tertiary" typo="body">
          {consequence}
        </Prose>
        <TransactionSummary lines={lignes} sansMarge surFeuille total={total} />
        <BoutonFlux label={labelConfirmer} onPress={() => onConfirmer()} testID="flux-confirmer" />
        <Touchable
          activeOpacity={0.85}
          onPress={() => onAnnuler()}
          style={[flowButton, styles.cancel, { backgroundColor: surfaceElevated }]}
          testID="flux-annuler"
        >
          <Prose ink="secondary" numberOfLines={1} typo="rowTitle">
            {labelAnnuler}
          </Prose>
        </Touchable>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 10 }, cancel: { minHeight: 48 } });
