import { StatusBar } from 'expo-status-bar';
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { createStore, useStore } from '#/core/createStore';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { obsidienneDark } from '#/design/palette/obsidian';
import { ForcedDarkTheme } from '#/design/theme/ThemeProvider';

/** The one ground of all that a visitor meets before the tabs, whatever theme the member chose. */
export const COULOIR_NOIR = obsidienneDark.canvas;

const enAvant = createStore<object | null>(null);

/** Whether such a page is in front: a dialog is drawn outside it, and would lie white on its black. */
export const useCouloirEnAvant = () => useStore(enAvant) !== null;

function EnAvant() {
  const estDevant = useAuPremierPlan();
  useEffect(() => {
    if (!estDevant) return;
    const moi = {};
    enAvant.set(moi);
    return () => {
      if (enAvant.read() === moi) enAvant.reset();
    };
  }, [estDevant]);
  return null;
}

export const CouloirSombre = ({ children }: { children: ReactNode }) => (
  <ForcedDarkTheme>
    <StatusBar style="light" />
    <EnAvant />
    {children}
  </ForcedDarkTheme>
);

export function avecCouloirSombre<Props extends object>(Ecran: ComponentType<Props>): ComponentType<Props> {
  const EcranDuCouloir = (props: Props) => (
    <CouloirSombre>
      <Ecran {...props} />
    </CouloirSombre>
  );
  EcranDuCouloir.displayName = `CouloirSombre(${Ecran.displayName || Ecran.name || 'Ecran'})`;
  return EcranDuCouloir;
}
