import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { RetourDeFeuille } from './RetourDeFeuille';
import { SimpleBottomSheet, type SimpleBottomSheetProps } from './SimpleBottomSheet';
import { useApparenceV2 } from './useApparenceV2';

interface FeuilleV2Props extends Pick<SimpleBottomSheetProps, 'page' | 'verrouillee' | 'scrollable'> {
  visible: boolean;
  onClose: () => void;
  titre?: string | undefined;
  /** A few words at the end of the title's row. */
  precision?: string | undefined;
  /** A step back inside the sheet: by its button, the back button and the screen reader's escape. */
  onRetour?: (() => void) | undefined;
  retourRond?: boolean;
  piedFixe?: ReactNode;
  /** Share of the window. */
  hauteur?: number;
  hauteurAuto?: boolean;
  apresDescente?: (() => void) | undefined;
  children?: ReactNode;
}

export function FeuilleV2({
  titre,
  precision,
  onRetour,
  retourRond = false,
  hauteur = 0.92,
  hauteurAuto = false,
  children,
  ...feuille
}: FeuilleV2Props) {
  const p = useRefonteV2();
  const apparence = useApparenceV2();
  return (
    <SimpleBottomSheet
      {...feuille}
      apparence={apparence}
      autoHeight={hauteurAuto}
      height={hauteur}
      onRetourMateriel={onRetour}
    >
      {/* What scrolls by itself brings its own margins. */}
      <View style={[styles.entete, feuille.scrollable === false && { marginHorizontal: apparence.marge }]}>
        {onRetour ? <RetourDeFeuille onPress={() => feuille.verrouillee || onRetour()} rond={retourRond} /> : null}
        <TexteV2
          accessibilityRole={titre ? 'header' : undefined}
          numberOfLines={2}
          style={styles.titre}
          typo="titreFeuille"
        >
          {titre}
        </TexteV2>
        {precision ? (
          <TexteV2 couleur={p.texteSecondaire} typo="corpsSerre">
            {precision}
          </TexteV2>
        ) : null}
      </View>
      {children}
    </SimpleBottomSheet>
  );
}

const styles = StyleSheet.create({
  entete: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: 32,
    paddingTop: 4,
    paddingHorizontal: 4,
  },
  titre: { flex: 1 },
});
