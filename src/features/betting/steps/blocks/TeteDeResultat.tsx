import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AVATARS_V2, ESPACES_V2 } from '#/design/tokens/layout';

/** All pictures at the head of a result have one size. */
export const TAILLE_DE_TETE = AVATARS_V2[5];

export const cercleDeTete = {
  width: TAILLE_DE_TETE,
  height: TAILLE_DE_TETE,
  borderRadius: TAILLE_DE_TETE / 2,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

export const TeteDeResultat = ({ children }: { children: ReactNode }) => <View style={styles.rangee}>{children}</View>;

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.l,
  },
});
