/*
 * Shows the extract's start and end in two tiles, with buttons that move each edge earlier or
 * later. A press travels up as an edge and a direction; the parent computes the new extract and
 * passes it back. The same step function is used here beforehand, to find out whether a button
 * would change anything.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { secondes } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { type Extrait, pasDebut, pasFin, sameBounds } from '#/features/sonic-stickers/video/extrait';
import type { OnStep } from '#/features/sonic-stickers/video/filmstrip/StripHandle';
import type { Edge } from '#/features/sonic-stickers/video/filmstrip/stripValues';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { BoutonPas } from './BoutonPas';

/**
 * `sens` is -1 for earlier and 1 for later. The video's length matters only for the end, which is
 * why `pasDebut` does not take it. The result is a new candidate, not yet applied.
 */
export const stepped = (extrait: Extrait, edge: Edge, sens: number, dureeMs: number) =>
  edge === 'debut' ? pasDebut(extrait, sens) : pasFin(extrait, sens, dureeMs);

interface EdgeTilesProps {
  extrait: Extrait;
  dureeMs: number;
  onPas: OnStep;
}

/**
 * `time` names the field of the extract that the tile displays, so label and value are chosen by
 * the same key.
 */
const EDGES = {
  debut: { name: 'sonic.video.editor.start', time: 'debutMs' },
  fin: { name: 'sonic.video.editor.end', time: 'finMs' },
} as const;

/**
 * The keys also end up in the buttons' test ids, as in `editeur-debut-avant`.
 */
const WAYS = {
  avant: { sens: -1, icon: 'remove', name: 'sonic.video.editor.earlier' },
  apres: { sens: 1, icon: 'add', name: 'sonic.video.editor.later' },
} as const;

/**
 * The time is kept in milliseconds and shown in seconds, so 12500 is formatted from 12.5.
 */
function EdgeTile({ edge, extrait, dureeMs, onPas }: EdgeTilesProps & { edge: Edge }) {
  const { t } = useTranslation();
  const { carte, texteTertiaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const borne = t(EDGES[edge].name);
  // A button is disabled when its step would leave both bounds as they are. The limits thus stay
  // in the step functions alone, and a button held down stops repeating once it reaches one.
  const button = (way: keyof typeof WAYS) => {
    const { sens, icon, name } = WAYS[way];
    return (
      <BoutonPas
        desactive={sameBounds(stepped(extrait, edge, sens, dureeMs), extrait)}
        icone={icon}
        libelle={t('sonic.video.editor.step', { borne, sens: t(name) })}
        onPas={() => onPas(edge, sens)}
        testID={`editeur-${edge}-${way}`}
      />
    );
  };
  return (
    <View style={[styles.tile, !tresGrand && styles.half, { backgroundColor: carte }]}>
      {button('avant')}
      <View style={styles.texts}>
        <TexteV2 couleur={texteTertiaire} typo="meta">
          {borne}
        </TexteV2>
        <TexteV2 numberOfLines={1} style={styles.time} testID={`editeur-${edge}`} typo="titreCarte">
          {secondes(extrait[EDGES[edge].time] / 1000)}
        </TexteV2>
      </View>
      {button('apres')}
    </View>
  );
}

/** The extract's start and end, each between the buttons that move it by a step. */
export function EdgeTiles(props: EdgeTilesProps) {
  // Very large text stacks the tiles. EdgeTile makes the same test, since sharing the width
  // equally only makes sense while they stand in a row.
  const tresGrand = useTexteTresGrand();
  return (
    <View style={[styles.tiles, !tresGrand && styles.sideBySide]}>
      <EdgeTile {...props} edge="debut" />
      <EdgeTile {...props} edge="fin" />
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.ml },
  sideBySide: { flexDirection: 'row' },
  half: { flex: 1 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: ESPACES_V2.s,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  texts: { flex: 1, alignItems: 'center' },
  time: { fontVariant: ['tabular-nums'] },
});
