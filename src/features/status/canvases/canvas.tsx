import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';
import type { ChampStatut, ModeDeToile } from '#/features/status/kit/TexteDeStatut';

/** What every canvas with a caption is given. */
export interface ToileProps {
  mode: ModeDeToile;
  legende?: string | null;
  champ?: ChampStatut;
  /** Stands under the caption. */
  compteur?: ReactNode;
}

// A touch that the canvas doesn't take goes to the viewer's zones, which lie under it.
export const toile = StyleSheet.create({
  inerte: { pointerEvents: 'none' },
  traversee: { pointerEvents: 'box-none' },
  colonne: { flex: 1, justifyContent: 'center', gap: ESPACES_V2.l, paddingHorizontal: MESURES_V2.marge },
  centree: { alignItems: 'center' },
  parLeBas: { flex: 1, justifyContent: 'flex-end' },
  media: { flexGrow: 1, justifyContent: 'center', gap: ESPACES_V2.l, padding: MESURES_V2.marge },
});

export const BOITE_LEGENDE_MEDIA = {
  width: '100%',
  maxWidth: GEOMETRIE_STATUT.largeurLegende,
  textAlign: 'center',
} as const;

/** What the composer shows until a medium is chosen. */
export const ToileVide = ({ children }: { children: ReactNode }) => (
  <View style={[toile.colonne, toile.centree]}>{children}</View>
);

/** A medium over its caption, centred. What the keyboard leaves no room for goes out at the top, so the caption stays. */
export function ColonneDeMedia({ inerte = false, children }: { inerte?: boolean; children: ReactNode }) {
  const touches = inerte ? toile.inerte : toile.traversee;
  return (
    <View style={[toile.parLeBas, touches]}>
      <View style={[toile.media, toile.centree, touches]}>{children}</View>
    </View>
  );
}
