import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useAllerRetourNatif, VueAuPiloteNatif } from '#/design/motion/clocks';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';

const FLOTTEMENT = { periode: 3800, montee: 5, rotation: -6, bascule: 3 };

/** Lets an item hover while its screen is seen. */
export function Flottement({ children }: { children: ReactNode }) {
  const { periode, montee, rotation, bascule } = FLOTTEMENT;
  const horloge = useAllerRetourNatif(periode);
  if (useMouvementReduit()) return <View>{children}</View>;
  const inputRange = [0, 1];
  const translateY = horloge?.interpolate({ inputRange, outputRange: [0, -montee] }) ?? 0;
  const rotate =
    horloge?.interpolate({ inputRange, outputRange: [`${rotation}deg`, `${rotation + bascule}deg`] }) ??
    `${rotation}deg`;
  return <VueAuPiloteNatif style={{ transform: [{ translateY }, { rotate }] }}>{children}</VueAuPiloteNatif>;
}
