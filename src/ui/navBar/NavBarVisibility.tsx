import { createContext, type ReactNode, useContext, useState } from 'react';
import { makeMutable, type SharedValue, useSharedValue, withSpring } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useReducedMotion } from '#/design/theme/systemSettings';
import { useScreenReader } from '#/design/tokens/useScreenReader';

/** What the tab bar shares with the pages that scroll under it. */
export interface NavBarVisibility {
  /** 0 shown, 1 hidden. */
  masquage: SharedValue<number>;
  hauteur: SharedValue<number>;
  /** Rises each time somebody else moves the bar: what a scroll began before that no longer counts. */
  epoqueRepos: SharedValue<number>;
  /** A page holds the bar hidden. */
  forcage: SharedValue<boolean>;
  /** Whether scrolling may move the bar at all. */
  actif: boolean;
  /** Brings the bar back. */
  reposer: () => void;
}

const NavBarVisibilityContext = createContext<NavBarVisibility | null>(null);

export function NavBarVisibilityProvider({ children }: { children: ReactNode }) {
  const masquage = useSharedValue(0);
  const hauteur = useSharedValue(0);
  const epoqueRepos = useSharedValue(0);
  const forcage = useSharedValue(false);
  const reduit = useReducedMotion();
  const lecteur = useScreenReader();
  const reposer = () => {
    epoqueRepos.set(epoqueRepos.get() + 1);
    if (forcage.get() || masquage.get() <= 0) return;
    masquage.set(reduit ? 0 : withSpring(0, motion.spring.sansRebond));
  };
  const value = { masquage, hauteur, epoqueRepos, forcage, actif: !reduit && !lecteur, reposer };
  return <NavBarVisibilityContext value={value}>{children}</NavBarVisibilityContext>;
}

/** Pages above the tabs have no bar to move: they get values that nothing reads. */
function standAlone(): NavBarVisibility {
  const masquage = makeMutable(0);
  const epoqueRepos = makeMutable(0);
  return {
    masquage,
    epoqueRepos,
    hauteur: makeMutable(0),
    forcage: makeMutable(false),
    actif: true,
    reposer: () => {
      epoqueRepos.set(epoqueRepos.get() + 1);
      masquage.set(0);
    },
  };
}

export function useNavBarVisibility(): NavBarVisibility {
  const shared = useContext(NavBarVisibilityContext);
  const [own] = useState(() => (shared ? null : standAlone()));
  return shared ?? own ?? standAlone();
}
