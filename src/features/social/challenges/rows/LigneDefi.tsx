import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { type RoleV2, TYPO_V2 } from '#/design/tokens/textRoles';
import { PointsDeConduite } from '#/ui/controls/PointsDeConduite';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface LigneDefiProps {
  libelle: string;
  valeur: ReactNode;
  gain?: boolean;
  typoLibelle?: RoleV2;
  typoValeur?: RoleV2;
  /** Closes a list, under a rule. */
  total?: boolean;
  sansBas?: boolean;
  accessibilityLabel?: string;
  /** Of the value. */
  testID?: string;
}

/** Above what one line reaches in the largest text, below two lines in the smallest. */
const DEUX_LIGNES = 1.6;

export function LigneDefi({
  libelle,
  valeur,
  gain = false,
  typoLibelle = 'corpsSerre',
  typoValeur = 'corpsSerreGras',
  total = false,
  sansBas = false,
  accessibilityLabel,
  testID,
}: LigneDefiProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const [surPlusieursLignes, setSurPlusieursLignes] = useState(false);
  const estTexte = typeof valeur === 'string';
  const limite = DEUX_LIGNES * TYPO_V2[typoLibelle].lineHeight;

  return (
    <View
      accessibilityLabel={
        accessibilityLabel ?? (estTexte ? t('refonte.pari.optionA11y', { libelle, valeur }) : libelle)
      }
      accessible
      style={[
        styles.ligne,
        !estTexte && styles.centree,
        tresGrand && styles.passeALaLigne,
        total && [styles.total, filet(p.filet, 'haut')],
        sansBas && styles.sansBas,
      ]}
    >
      <TexteV2
        couleur={p.texteSecondaire}
        // Never back: without its leader the label may fit again, and would flicker between the two.
        onLayout={({ nativeEvent }) => nativeEvent.layout.height > limite && setSurPlusieursLignes(true)}
        style={styles.cede}
        typo={typoLibelle}
      >
        {libelle}
      </TexteV2>
      {tresGrand || surPlusieursLignes ? null : <PointsDeConduite />}
      {estTexte ? (
        <TexteV2 couleur={gain ? p.vertTexte : p.texte} testID={testID} typo={typoValeur}>
          {valeur}
        </TexteV2>
      ) : (
        <View style={styles.vue} testID={testID}>
          {valeur}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.m,
    paddingVertical: COMPOSANTS_V2.registre.rembourrage,
  },
  centree: { alignItems: 'center' },
  passeALaLigne: { flexWrap: 'wrap' },
  total: { marginTop: ESPACES_V2.xs },
  sansBas: { paddingBottom: 0 },
  cede: { flexShrink: 1 },
  vue: { flexDirection: 'row', maxWidth: '65%' },
});
