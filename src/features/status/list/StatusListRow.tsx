import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import type { StatusTrayEntry } from '#/features/status/status';
import { Icon } from '#/ui/icon/Icon';
import type { RowProps } from '#/ui/lists/LongList';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { RangeeStatut } from './RangeeStatut';
import { rowLayout } from './rowLayout';
import type { LigneDeStatuts } from './statusSections';

interface Shared {
  maintenant: number;
  masquesOuverts: boolean;
  /** The author who is being brought back. */
  retabli: string | undefined;
  onOuvrir: (authorId: string) => void;
  onRetablir: (entry: StatusTrayEntry) => void;
  onBasculerMasques: () => void;
}

export const StatusListRow = memo(function StatusListRow({ item, shared }: RowProps<LigneDeStatuts, Shared>) {
  const p = useRefonteV2();
  if ('entry' in item) {
    return (
      <RangeeStatut
        enCours={shared.retabli === item.entry.author.id}
        entry={item.entry}
        maintenant={shared.maintenant}
        onPress={shared.onOuvrir}
        onRetablir={item.type === 'ecarte' ? shared.onRetablir : undefined}
      />
    );
  }
  if (item.type === 'titre') {
    return (
      <TexteV2 accessibilityRole="header" couleur={p.texteTertiaire} style={styles.titre} typo="libelle">
        {item.titre}
      </TexteV2>
    );
  }
  return (
    <Touchable
      accessibilityLabel={item.titre}
      accessibilityState={{ expanded: shared.masquesOuverts }}
      flat
      onPress={shared.onBasculerMasques}
      scale="subtle"
      style={[rowLayout.row, styles.masques, filet(p.filet, 'haut')]}
      testID="statuts-masques"
    >
      <View style={[styles.pastille, { backgroundColor: p.carte }]}>
        <Icon color={p.texteSecondaire} name="eye-off-outline" size={18} />
      </View>
      <TexteV2 style={rowLayout.texts} typo="corpsFort">
        {item.titre}
      </TexteV2>
      <Icon color={p.texteTertiaire} name={shared.masquesOuverts ? 'chevron-up' : 'chevron-down'} size={16} />
    </Touchable>
  );
});

interface Neighbours {
  leadingItem?: LigneDeStatuts;
  trailingItem?: LigneDeStatuts;
}

/** Between two authors, never beside a title. */
export function StatusListHairline({ leadingItem, trailingItem }: Neighbours) {
  const p = useRefonteV2();
  const isBetweenAuthors = leadingItem && trailingItem && 'entry' in leadingItem && 'entry' in trailingItem;
  return isBetweenAuthors ? <View style={[rowLayout.row, filet(p.filet, 'haut')]} /> : null;
}

const styles = StyleSheet.create({
  titre: { paddingTop: ESPACES_V2.lx, paddingBottom: ESPACES_V2.xs, paddingHorizontal: MESURES_V2.marge },
  masques: { marginTop: ESPACES_V2.ml, paddingVertical: ESPACES_V2.ml },
  pastille: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.rond },
});
