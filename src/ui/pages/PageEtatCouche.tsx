import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { ContenuEtatCouche, type ContenuEtatCoucheProps } from './ContenuEtatCouche';
import { PAGE_ETAT } from './pageEtat';

/** Covers the screen while the app is closed, locked or out of date. */
export function PageEtatCouche(props: ContenuEtatCoucheProps) {
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={[
        styles.contenu,
        { paddingTop: top + PAGE_ETAT.haut, paddingBottom: bottom + ESPACES_V2.xxl },
      ]}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: page }}
      // Without a button in it, a keyboard couldn't scroll it.
      tabIndex={0}
    >
      <ContenuEtatCouche {...props} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ contenu: { flexGrow: 1 } });
