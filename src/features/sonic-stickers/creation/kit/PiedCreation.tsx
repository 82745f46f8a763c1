import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, MESURES_V2 } from '#/design/tokens/layout';

const { haut, bas } = COMPOSANTS_V2.actionCollee;

/** Holds a step's main action, above the system's bar. */
export function PiedCreation({ children }: { children: ReactNode }) {
  const { page } = useRefonteV2();
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      style={{
        backgroundColor: page,
        paddingTop: haut,
        paddingHorizontal: MESURES_V2.retraitTexte,
        paddingBottom: Math.max(bottom, bas),
      }}
    >
      {children}
    </View>
  );
}
