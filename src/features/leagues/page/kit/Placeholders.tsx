import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

interface Props {
  count: number;
  hauteur: number;
  /** Stands above the blocks. */
  children?: ReactNode;
}

/** The place of a section's rows while they load. */
export const Placeholders = ({ count, hauteur, children }: Props) => (
  <EnChargement style={styles.blocks}>
    {children}
    {Array.from({ length: count }, (_, place) => place).map((place) => (
      <SqueletteV2 hauteur={hauteur} key={place} rayon={RAYONS_V2.groupe} />
    ))}
  </EnChargement>
);

const styles = StyleSheet.create({ blocks: { gap: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge } });
