import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { TexteV2 } from '#/ui/text/TexteV2';

interface RangeeRegleProps
  extends Pick<
    ComponentProps<typeof Rangee>,
    'valeur' | 'icone' | 'droite' | 'onPress' | 'interrupteur' | 'deplie' | 'premiere'
  > {
  titre: string;
  sousTitre?: string | undefined;
  sansChevron?: boolean;
  testID: string;
}

function chevronOf(deplie: boolean | undefined, sansChevron: boolean) {
  if (deplie !== undefined) return deplie ? 'chevron-up' : 'chevron-down';
  return sansChevron ? null : undefined;
}

export function RangeeRegle({ titre, sousTitre, sansChevron = false, ...row }: RangeeRegleProps) {
  const chevron = chevronOf(row.deplie, sansChevron);
  return <Rangee {...row} chevron={chevron} libelle={titre} noScale sousTexte={sousTitre} valeurCourte />;
}

export function TitreGroupe({ titre }: { titre: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 accessibilityRole="header" couleur={texteTertiaire} style={styles.title} typo="libelle">
      {titre}
    </TexteV2>
  );
}

export function GroupNote({ children, testID }: { children: string; testID?: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteTertiaire} style={styles.note} testID={testID} typo="meta">
      {children}
    </TexteV2>
  );
}

/** A group of rows on a page. */
export function RowSection({ titre, note, children }: { titre?: string; note?: string; children: ReactNode }) {
  return (
    <View>
      {titre ? <TitreGroupe titre={titre} /> : null}
      <GroupeRangees style={styles.group}>{children}</GroupeRangees>
      {note ? <GroupNote>{note}</GroupNote> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    marginTop: MESURES_V2.sectionsDenses,
    marginBottom: ESPACES_V2.m,
    marginHorizontal: MESURES_V2.retraitTexte,
  },
  group: { marginHorizontal: MESURES_V2.marge },
  note: { marginTop: ESPACES_V2.m, marginHorizontal: MESURES_V2.retraitTexte },
});
