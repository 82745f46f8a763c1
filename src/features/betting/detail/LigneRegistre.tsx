import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import type { RoleV2 } from '#/design/tokens/textRoles';
import { PointsDeConduite } from '#/ui/controls/PointsDeConduite';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface LigneRegistreProps {
  libelle: string;
  valeur: string;
  /** Money won for certain. */
  gain?: boolean;
  typoValeur?: RoleV2;
  /** Closes the lines above it. */
  total?: boolean;
  /** Lets a long value go below its label under very large text. */
  aLaLigneEnTresGrand?: boolean;
  testID?: string;
  accessibilityLabel?: string;
}

/** A figure of a bet and what it stands for. */
export function LigneRegistre({
  libelle,
  valeur,
  gain = false,
  typoValeur = 'corpsSerreGras',
  total = false,
  aLaLigneEnTresGrand = false,
  testID,
  accessibilityLabel,
}: LigneRegistreProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const passeALaLigne = useTexteTresGrand() && aLaLigneEnTresGrand;
  return (
    <View
      accessibilityLabel={accessibilityLabel ?? t('refonte.pari.optionA11y', { libelle, valeur })}
      accessible
      style={[styles.ligne, passeALaLigne && styles.aLaLigne, total && [styles.total, filet(p.filet, 'haut')]]}
    >
      <TexteV2 couleur={p.texteSecondaire} style={styles.libelle} typo="corpsSerre">
        {libelle}
      </TexteV2>
      {passeALaLigne ? null : <PointsDeConduite />}
      <TexteV2 couleur={gain ? p.vertTexte : p.texte} style={styles.chiffres} testID={testID} typo={typoValeur}>
        {valeur}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: {
    flexDirection: 'row',
    alignItems: 'baseline',
    columnGap: ESPACES_V2.m,
    paddingVertical: COMPOSANTS_V2.registre.rembourrage,
  },
  aLaLigne: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: ESPACES_V2.micro },
  total: { marginTop: ESPACES_V2.s, paddingTop: ESPACES_V2.ml },
  libelle: { flexShrink: 1 },
  chiffres: { flexShrink: 0, fontVariant: ['tabular-nums'] },
});
