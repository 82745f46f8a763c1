import { createContext, type ReactNode, use } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useV2Palette } from '#/design/theme/useTheme';
import { POIGNEE } from '#/design/tokens/layout';
import { spacing } from '#/design/tokens/spacing';
import { ZoneGlissable } from '#/ui/touch/scrollArea';
import { FonduDuPied } from './FonduDuPied';
import { mesuresDeFeuille } from './suiviDuGeste';
import type { DefilementDeFeuille } from './useDefilementDeFeuille';

export interface ApparenceFeuille {
  fond: string;
  voile: string;
  poignee: string;
  /** Of the two top corners. */
  rayon: number;
  marge: number;
}

interface CorpsDeFeuilleProps {
  height?: number | undefined;
  scrollable: boolean;
  autoHeight: boolean;
  avecPied: boolean;
  apparence?: ApparenceFeuille | undefined;
  defilement: DefilementDeFeuille;
}

/**
 * What a sheet holds. It comes this way so that the window, its gestures and its scroll view aren't drawn again with
 * every figure that changes in it.
 */
export const ContenuDeFeuille = createContext<{
  children?: ReactNode;
  piedFixe?: ReactNode;
}>({});

const Contenu = () => use(ContenuDeFeuille).children;
const Pied = () => use(ContenuDeFeuille).piedFixe;

/** What one sees of a sheet: the handle, the content in one of its four layouts, the footer. */
export function CorpsDeFeuille(props: CorpsDeFeuilleProps) {
  const { height, scrollable, autoHeight, avecPied, apparence, defilement } = props;
  const { sheet } = useV2Palette();
  const fenetre = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const forme = { height, scrollable, autoHeight, piedFixe: avecPied, marge: apparence?.marge };
  const mesures = mesuresDeFeuille(forme, fenetre.height, bottom);
  const rayon = apparence?.rayon ?? RAYON;
  const fond = apparence?.fond ?? sheet.canvas;
  return (
    <View
      style={[
        styles.feuille,
        mesures.taille,
        {
          backgroundColor: fond,
          borderTopLeftRadius: rayon,
          borderTopRightRadius: rayon,
        },
      ]}
    >
      <View style={apparence ? styles.zoneRefonte : styles.zone}>
        <View
          style={[
            apparence ? styles.barreRefonte : styles.barre,
            { backgroundColor: apparence?.poignee ?? sheet.handle },
          ]}
        />
      </View>
      <ZoneGlissable>
        {scrollable ? (
          <GestureDetector gesture={defilement.geste}>
            <Animated.ScrollView
              {...defilement.props}
              contentContainerStyle={mesures.contenu}
              style={styles.defilant}
              testID="feuille-contenu"
            >
              <Contenu />
            </Animated.ScrollView>
          </GestureDetector>
        ) : (
          <View style={[autoHeight ? styles.retrecit : styles.remplit, mesures.contenu]}>
            <Contenu />
          </View>
        )}
        {avecPied ? (
          <View style={mesures.pied}>
            <FonduDuPied fond={fond} />
            <Pied />
          </View>
        ) : null}
      </ZoneGlissable>
    </View>
  );
}

const RAYON = 24;

const styles = StyleSheet.create({
  feuille: { flexShrink: 1, overflow: 'hidden', borderCurve: 'continuous' },
  zone: { alignItems: 'center', paddingVertical: spacing.md },
  zoneRefonte: { alignItems: 'center', paddingTop: POIGNEE.avant, paddingBottom: POIGNEE.apres },
  barre: { width: 36, height: 4, borderRadius: 2 },
  barreRefonte: { width: POIGNEE.largeur, height: POIGNEE.hauteur, borderRadius: POIGNEE.rayon },
  defilant: { flexGrow: 0, flexShrink: 1 },
  retrecit: { flexShrink: 1 },
  remplit: { flex: 1 },
});
