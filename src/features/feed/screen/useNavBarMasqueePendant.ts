import { useEffect } from 'react';
import { withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useNavBarVisibility } from '#/ui/navBar/NavBarVisibility';

const SLIDE = { duration: motion.duration.fast, easing: motion.easing.standard };

/** Holds the tab bar hidden, whatever the scroll, for as long as the condition is true. */
export function useNavBarMasqueePendant(condition: boolean) {
  const { masquage, epoqueRepos, forcage, actif } = useNavBarVisibility();
  useEffect(() => {
    if (!condition || !actif) return;
    const hold = (isHidden: boolean) => {
      epoqueRepos.set(epoqueRepos.get() + 1);
      forcage.set(isHidden);
      masquage.set(withTiming(isHidden ? 1 : 0, SLIDE));
    };
    hold(true);
    return () => hold(false);
  }, [condition, actif, masquage, epoqueRepos, forcage]);
}
