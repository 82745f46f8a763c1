import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { DISMISS_ON_DRAG } from '#/ui/lists/dismissOnDrag';
import { usePageEnd } from '#/ui/pages/DetailPage';
import { EchelleEtendue } from '#/ui/text/textScale';
import { EnTeteReglages } from './EnTeteReglages';

interface PageProps {
  testID: string;
  children: ReactNode;
}

export function useGoBack() {
  const navigation = useNavigation();
  return () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
}

/** The ground of a settings page: below the status bar, with texts that may grow very large. */
export function SettingsPage({ testID, children }: PageProps) {
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  return (
    <EchelleEtendue>
      <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID={testID}>
        {children}
      </View>
    </EchelleEtendue>
  );
}

/** What scrolls under a header that stays. */
export function SettingsScroll({ children }: { children: ReactNode }) {
  const end = usePageEnd();
  return (
    <ScrollView
      contentContainerStyle={end}
      keyboardDismissMode={DISMISS_ON_DRAG}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      // Without a control in it, a keyboard couldn't scroll it.
      tabIndex={0}
    >
      {children}
    </ScrollView>
  );
}

/** A page of which nothing but the title stands still. */
export function TitledPage({ titre, testID, children }: PageProps & { titre: string }) {
  const back = useGoBack();
  return (
    <SettingsPage testID={testID}>
      <EnTeteReglages onRetour={back} testIDRetour={`${testID}-retour`} titre={titre} />
      <SettingsScroll>{children}</SettingsScroll>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
