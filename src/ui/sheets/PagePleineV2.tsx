import { StatusBar } from 'expo-status-bar';
import type { ReactNode, Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { TexteV2 } from '#/ui/text/TexteV2';
import { HoteToastsModale } from '#/ui/toasts/HoteToastsModale';
import { ActionCollee } from './ActionCollee';
import { KeyboardSafeView } from './KeyboardSafeView';
import { PageGlissee } from './PageGlissee';
import { type PoigneeDePage, useOuverture } from './useOuverture';

export interface PagePleineV2Props {
  /** Left out, the page is opened and closed by its handle. */
  visible?: boolean | undefined;
  onClose: () => void;
  titre: string;
  libelleFermeture?: string;
  icone?: string;
  titreCentre?: boolean;
  defilant?: boolean;
  /** Stays at the bottom edge. */
  pied?: ReactNode;
  children?: ReactNode;
  ref?: Ref<PoigneeDePage>;
  testID?: string;
}

export function PagePleineV2({
  visible,
  onClose,
  defilant = false,
  pied,
  children,
  ref,
  testID,
  ...entete
}: PagePleineV2Props) {
  const p = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const { montree, fermer } = useOuverture(visible, onClose, ref);
  return (
    <PageGlissee onRequestClose={fermer} visible={montree}>
      <GestureHandlerRootView style={styles.plein}>
        {montree ? <StatusBar style={p.sombre ? 'light' : 'dark'} /> : null}
        {/* A footer keeps clear of the phone's bar by itself. */}
        <View style={[styles.plein, { backgroundColor: p.page, paddingTop: top, paddingBottom: pied ? 0 : bottom }]}>
          <KeyboardSafeView>
            <View style={styles.plein} testID={testID}>
              <Entete {...entete} fermer={fermer} testID={testID && `${testID}-fermer`} />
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

interface EnteteProps extends Pick<PagePleineV2Props, 'titre' | 'libelleFermeture' | 'icone' | 'titreCentre'> {
  fermer: () => void;
  testID: string | undefined;
}

function Entete({ titre, libelleFermeture, icone = 'close', titreCentre = false, fermer, testID }: EnteteProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.entete}>
      <BoutonEntete icone={icone} libelle={libelleFermeture ?? t('common.close')} onPress={fermer} testID={testID} />
      <TexteV2
        accessibilityRole="header"
        align={titreCentre ? 'center' : 'left'}
        numberOfLines={1}
        style={styles.titre}
        typo="titreSection"
      >
        {titre}
      </TexteV2>
      {titreCentre ? <View style={styles.pendant} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  plein: { flex: 1 },
  contenu: { paddingHorizontal: MESURES_V2.marge, paddingBottom: ESPACES_V2.xxl },
  entete: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    height: MESURES_V2.entete,
    paddingLeft: 2,
    paddingRight: MESURES_V2.marge,
  },
  titre: { flex: 1, minWidth: 0 },
  // As wide as the button on the other side: the title is centred on the page and not beside the button.
  pendant: { width: MESURES_V2.boutonEntete },
});
