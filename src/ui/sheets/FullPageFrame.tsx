import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { HoteToastsModale } from '#/ui/toasts/HoteToastsModale';
import { ActionCollee } from './ActionCollee';
import { KeyboardSafeView } from './KeyboardSafeView';
import { PageGlissee } from './PageGlissee';

export interface FullPageFrameProps {
  visible: boolean;
  /** The phone's back button. */
  onClose: () => void;
  /** Closes it whole, where `onClose` only goes a step back. */
  fermer?: (() => void) | undefined;
  header: ReactNode;
  defilant?: boolean;
  /** Stays at the bottom edge. */
  pied?: ReactNode;
  apresDescente?: () => void;
  /** Another one for each step: the next step's button may lie where the last one's was. */
  page?: string | undefined;
  children?: ReactNode;
  testID?: string;
}

/** A page that slides up, kept clear of the phone's bars and of the keyboard. */
export function FullPageFrame(props: FullPageFrameProps) {
  const { visible, onClose, fermer, header, defilant = false, pied, apresDescente, page, children, testID } = props;
  const p = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <PageGlissee apresDescente={apresDescente} fermer={fermer} onRequestClose={onClose} page={page} visible={visible}>
      <GestureHandlerRootView style={styles.plein}>
        {visible ? <StatusBar style={p.sombre ? 'light' : 'dark'} /> : null}
        {/* A footer keeps clear of the phone's bar by itself. */}
        <View style={[styles.plein, { backgroundColor: p.page, paddingTop: top, paddingBottom: pied ? 0 : bottom }]}>
          <KeyboardSafeView>
            <View style={styles.plein} testID={testID}>
              {header}
              {defilant ? (
                <ScrollView
                  contentContainerStyle={styles.contenu}
                  keyboardShouldPersistTaps="handled"
                  showsVerticalScrollIndicator={false}
                  tabIndex={0}
                  style={styles.plein}
                >
                  {children}
                </ScrollView>
              ) : (
                <View style={styles.plein}>{children}</View>
              )}
              {pied ? <ActionCollee>{pied}</ActionCollee> : null}
            </View>
          </KeyboardSafeView>
        </View>
        <HoteToastsModale />
      </GestureHandlerRootView>
    </PageGlissee>
  );
}

const styles = StyleSheet.create({
  plein: { flex: 1 },
  contenu: { paddingHorizontal: MESURES_V2.marge, paddingBottom: ESPACES_V2.xxl },
});
