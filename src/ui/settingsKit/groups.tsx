import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { type AccessibilityRole, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { sansMotSeul } from '#/ui/text/sansMotSeul';
import { TexteV2 } from '#/ui/text/TexteV2';

export const AU_DESSUS_DU_GROUPE = ESPACES_V2.xxl;

/** Stands above a group of rows, `haut` below what comes before. */
export function TitreGroupeV2({ titre, haut = AU_DESSUS_DU_GROUPE }: { titre: string; haut?: number }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2
      accessibilityRole="header"
      couleur={texteTertiaire}
      style={[styles.titre, { marginTop: haut }]}
      typo="libelle"
    >
      {titre}
    </TexteV2>
  );
}

export function NoteV2({
  children,
  haut = ESPACES_V2.l,
  testID,
}: {
  children: ReactNode;
  haut?: number;
  testID?: string;
}) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteTertiaire} style={[styles.note, { marginTop: haut }]} testID={testID} typo="meta">
      {typeof children === 'string' ? sansMotSeul(children) : children}
    </TexteV2>
  );
}

interface CardProps {
  children?: ReactNode;
  dansFeuille?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityRole?: AccessibilityRole;
  accessibilityLabel?: string;
}

/** The card of a settings page, for what isn't rows. */
export function SettingsCard({ dansFeuille = false, style, ...view }: CardProps) {
  const { carte, surFeuille } = useRefonteV2();
  return <View {...view} style={[styles.carte, { backgroundColor: dansFeuille ? surFeuille : carte }, style]} />;
}

/** A card of rows. It tells each whether it is the first. */
export const GroupeV2 = ({ children, ...card }: CardProps) => (
  <SettingsCard {...card}>
    {Children.toArray(children)
      .filter(isValidElement<{ premiere: boolean }>)
      .map((row, index) => cloneElement(row, { premiere: index === 0 }))}
  </SettingsCard>
);

const styles = StyleSheet.create({
  titre: { marginHorizontal: MESURES_V2.retraitTexte, marginBottom: ESPACES_V2.m },
  note: { marginHorizontal: MESURES_V2.retraitTexte },
  carte: {
    marginHorizontal: MESURES_V2.marge,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
});
