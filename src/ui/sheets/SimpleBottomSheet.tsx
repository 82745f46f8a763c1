import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSharedValue, withSpring } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { type ApparenceFeuille, ContenuDeFeuille, CorpsDeFeuille } from './CorpsDeFeuille';
import { FenetreDeFeuille } from './FenetreDeFeuille';
import { useArmementFeuille } from './useArmementFeuille';

export type { ApparenceFeuille } from './CorpsDeFeuille';
export { defilementBorne, HAUTEUR_POIGNEE, laFeuilleSuitLeGeste } from './suiviDuGeste';

export interface SimpleBottomSheetProps {
  visible: boolean;
  onClose: () => void;
  children?: ReactNode;
  /** Share of the window: the height of a sheet that doesn't scroll, the greatest one of a sheet that does. */
  height?: number | undefined;
  scrollable?: boolean | undefined;
  autoHeight?: boolean | undefined;
  /** Stays at the bottom, under what scrolls. */
  piedFixe?: ReactNode;
  apparence?: ApparenceFeuille | undefined;
  /** Back button and screen reader's escape, where they don't close. */
  onRetourMateriel?: (() => void) | undefined;
  apresDescente?: (() => void) | undefined;
  /** Names what the sheet shows. Each page starts at its top. */
  page?: string | undefined;
  /** Can't be dismissed: backdrop and back button do nothing, and pulled down it comes back. */
  verrouillee?: boolean | undefined;
  /** How far down it is pulled before it closes. */
  seuil?: number | undefined;
}

/** A sheet at the bottom of the screen. It asks to be closed and never hides itself. */
export function SimpleBottomSheet({
  visible,
  onClose,
  onRetourMateriel = onClose,
  apresDescente,
  height,
  scrollable = true,
  autoHeight = false,
  apparence,
  piedFixe,
  page,
  verrouillee = false,
  seuil,
  children,
}: SimpleBottomSheetProps) {
  const { height: horsChamp } = useWindowDimensions();
  const translateY = useSharedValue(0);
  const defilement = useSharedValue(0);
  const armement = useArmementFeuille({
    visible,
    horsChamp,
    // Asked back while it closes, the sheet still stands where the finger let it go.
    avantMontee: () => translateY.set(withSpring(0, motion.spring.lacher)),
    aLaFermeture: () => defilement.set(0),
    apresDescente: () => {
      translateY.set(0);
      apresDescente?.();
    },
  });
  const avecPied = Boolean(piedFixe);
  if (!armement.montee) return null;
  return (
    <ContenuDeFeuille value={{ children, piedFixe }}>
      <FenetreDeFeuille
        armement={armement}
        defile={scrollable}
        fond={apparence?.fond}
        onClose={() => armement.siDemandee(onClose)}
        onRetour={() => armement.siDemandee(onRetourMateriel)}
        page={page}
        partante={!visible}
        position={{ translateY, defilement }}
        seuil={seuil}
        verrouillee={verrouillee}
        voile={apparence?.voile}
      >
        {(zone) => (
          <CorpsDeFeuille
            apparence={apparence}
            autoHeight={autoHeight}
            avecPied={avecPied}
            defilement={zone}
            height={height}
            scrollable={scrollable}
          />
        )}
      </FenetreDeFeuille>
    </ContenuDeFeuille>
  );
}

export default SimpleBottomSheet;
