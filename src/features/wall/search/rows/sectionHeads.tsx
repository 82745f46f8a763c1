import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

export function LibelleSection({ libelle, children }: { libelle: string; children?: ReactNode }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.tete}>
      <TexteV2 accessibilityRole="header" couleur={texteTertiaire} style={styles.libelle} typo="libelle">
        {libelle}
      </TexteV2>
      {children}
    </View>
  );
}

export function TeteRecentes({ onEffacer }: { onEffacer: () => void }) {
  const { t } = useTranslation();
  return (
    <LibelleSection libelle={t('wallSearch.recent')}>
      <Touchable
        accessibilityLabel={t('wallSearch.clearRecentA11y')}
        flat
        noScale
        onPress={() => onEffacer()}
        style={styles.effacer}
        testID="wall-search-effacer-recents"
      >
        <TexteV2 typo="corpsSerreFort">{t('wallSearch.clearRecent')}</TexteV2>
      </Touchable>
    </LibelleSection>
  );
}

const styles = StyleSheet.create({
  tete: { flexDirection: 'row', alignItems: 'center', minHeight: MESURES_V2.cible, marginTop: ESPACES_V2.m },
  libelle: { flex: 1 },
  effacer: { minHeight: MESURES_V2.cible, justifyContent: 'center', paddingLeft: ESPACES_V2.l },
});
