import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { RAYON_BLOC_V2 } from '#/features/events/cards/CarteUneV2';
import type { Event } from '#/features/events/event';
import { EnTeteSectionV2 } from '#/ui/text/EnTeteSectionV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

export interface ActionsDEvenement {
  onOuvrir: (event: Event) => void;
  onParier: (event: Event, code: string) => void;
}

type SectionProps = ComponentProps<typeof EnTeteSectionV2> & { children: ReactNode };

/** A block of the home under its title. */
export function Section({ children, testID, note, ...enTete }: SectionProps) {
  const tresGrand = useTexteTresGrand();
  return (
    <View style={styles.section} testID={testID}>
      <View style={styles.enTete}>
        <EnTeteSectionV2 haut={MESURES_V2.sectionsDenses} note={tresGrand ? null : note} {...enTete} />
      </View>
      {children}
    </View>
  );
}

/** The card on which a block lies. Rows reach its edges; `rembourre` keeps other content off them. */
export function Groupe({ rembourre = false, children }: { rembourre?: boolean; children: ReactNode }) {
  const { carte } = useRefonteV2();
  return <View style={[styles.groupe, rembourre && styles.rembourre, { backgroundColor: carte }]}>{children}</View>;
}

/** The line above every row of a card but the first. */
export function useFiletDuHaut(premiere = false) {
  const { filet } = useRefonteV2();
  return premiere ? null : { borderTopWidth: 1, borderTopColor: filet };
}

const styles = StyleSheet.create({
  section: { gap: ESPACES_V2.ml },
  enTete: { paddingHorizontal: MESURES_V2.marge },
  groupe: {
    marginHorizontal: MESURES_V2.marge,
    borderRadius: RAYON_BLOC_V2,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  rembourre: { padding: ESPACES_V2.l },
});
