import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { PileAvatars } from '#/ui/avatars/PileAvatars';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { JoueurDuCamp } from './desaccords';

export const namesOf = (joueurs: readonly JoueurDuCamp[]) => joueurs.map(({ pseudo }) => pseudo).filter(Boolean);

function PileCamp({ joueurs }: { joueurs: JoueurDuCamp[] }) {
  const { carte } = useRefonteV2();
  return <PileAvatars anneau={carte} chevauchement={16} joueurs={joueurs} taille={28} />;
}

interface Props {
  issue: string;
  joueurs: JoueurDuCamp[];
  /** Mirrored, to face the camp on its left. */
  droite?: boolean;
}

export function Camp({ issue, joueurs, droite = false }: Props) {
  const names = namesOf(joueurs).join(', ');
  return (
    <View accessibilityLabel={`${issue}, ${names}`} accessible style={[styles.camp, droite && styles.mirrored]}>
      <PileCamp joueurs={joueurs} />
      {/* Half a card has no room for names and a side on one line. */}
      <View style={[styles.words, droite && styles.atEnd]}>
        {names ? (
          <TexteV2 numberOfLines={1} style={styles.within} typo="corpsSerreGras">
            {names}
          </TexteV2>
        ) : null}
        <View style={[styles.side, styles.within]}>
          <PastilleV2 libelle={issue} tronquee />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  camp: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  mirrored: { flexDirection: 'row-reverse' },
  words: { flex: 1, alignItems: 'flex-start', gap: ESPACES_V2.xs },
  atEnd: { alignItems: 'flex-end' },
  side: { flexDirection: 'row' },
  within: { maxWidth: '100%' },
});
