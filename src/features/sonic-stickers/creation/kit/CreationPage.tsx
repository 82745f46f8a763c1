import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { EchelleEtendue, EchelleOrdinaire } from '#/ui/text/textScale';
import { BarreEtapes } from './BarreEtapes';
import { PiedCreation } from './PiedCreation';

interface CreationPageProps {
  header: ReactNode;
  /** Counted from 1. */
  step: number;
  labels: readonly string[];
  /** The step's main action. */
  footer?: ReactNode;
  testID: string;
  children: ReactNode;
}

/** The frame of both ways of making a sticker. */
export function CreationPage({ header, step, labels, footer, testID, children }: CreationPageProps) {
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <EchelleEtendue>
      <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID={testID}>
        <KeyboardSafeView>
          {header}
          {/* In the largest text, a label would break in the middle of its word. */}
          <EchelleOrdinaire>
            <BarreEtapes etape={step} libelles={labels} />
          </EchelleOrdinaire>
          <ScrollView
            contentContainerStyle={[styles.column, { paddingBottom: ESPACES_V2.xxl + (footer ? 0 : bottom) }]}
            // Each step opens at its top.
            key={step}
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            style={styles.body}
          >
            {children}
          </ScrollView>
          {footer ? <PiedCreation>{footer}</PiedCreation> : null}
        </KeyboardSafeView>
      </View>
    </EchelleEtendue>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { marginTop: ESPACES_V2.s },
  column: { paddingHorizontal: MESURES_V2.marge },
});
