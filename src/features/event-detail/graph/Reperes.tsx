/*
 * Marks each bet with a point on its line and, where there is room, a note tied to it by a thin
 * stem. Horizontal places are settled for all notes together, while the height of each follows
 * from its own point alone. A bet whose note finds no room still shows its point.
 */
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { TexteV2 } from '#/ui/text/TexteV2';
import { HAUT_DU_TRACE, placerNotes } from './geometry';

export interface JoueurDuRepere {
  id: string;
  username: string;
  avatarUrl?: string | null;
}

/** One of the member's bets on the curve. */
export interface Repere {
  cle: string;
  /** The point that it sits on. */
  index: number;
  code: string;
  joueur: JoueurDuRepere;
  texte: string;
}

interface ReperePlace extends Repere {
  x: number;
  /** Of the line of its outcome. */
  y: number;
}

/**
 * Hanging notes span 102 to 126, just above the foot of the plot at 130.
 */
const NOTE = { haut: 92 + HAUT_DU_TRACE, hauteur: 24, avatar: 18, tige: 8 };
const POINT = 5;
const ANNEAU = 2;

/**
 * An estimate from the number of characters, since nothing is measured: five characters count for
 * 32, on top of the avatar and the spacing.
 */
const largeurDe = (texte: string) => NOTE.avatar + 3 + ESPACES_V2.s + Math.ceil(texte.length * 6.4) + ESPACES_V2.m;

/** Notes hang at the foot of the plot; that of a line which runs there stands above it. */
function suspendre(y: number) {
  // At y 60 the point ends at 65, so the note hangs at 102 on a stem of 37. At y 120 there is no
  // room below: the note goes up to 83, and its stem of 8 runs from 107 to 115. The switch comes
  // just past y 89.
  const pied = y + POINT;
  if (pied + NOTE.tige <= NOTE.haut) return { haut: NOTE.haut, tige: { top: pied, height: NOTE.haut - pied } };
  const tete = y - POINT;
  return { haut: tete - NOTE.tige - NOTE.hauteur, tige: { top: tete - NOTE.tige, height: NOTE.tige } };
}

/** The member's bets: a green point on the line, and below it who staked how much. */
export function Reperes({ reperes, plot }: { reperes: readonly ReperePlace[]; plot: number }) {
  const p = useRefonteV2();
  // Earlier bets choose first. Each tries its full width, then a circle of 24 with only the
  // avatar. Notes are kept apart horizontally even when one hangs and the other stands.
  const places = placerNotes(
    reperes.map(({ x, texte }) => ({ x, largeurs: [largeurDe(texte), NOTE.hauteur] })),
    plot,
  );
  return reperes.map(({ cle, joueur, texte, x, y }, rang) => {
    const place = places[rang];
    const { haut, tige } = suspendre(y);
    return (
      <View key={cle} style={styles.repere} testID="event-detail-repere">
        {place ? <View style={[styles.tige, tige, { left: x - 0.5, backgroundColor: p.texteTertiaire }]} /> : null}
        <View
          style={[
            styles.point,
            { left: x - POINT - ANNEAU, top: y - POINT - ANNEAU, backgroundColor: p.vertTexte, borderColor: p.carte },
          ]}
        />
        {place ? (
          <View
            style={[styles.note, { top: haut, left: place.gauche, width: place.largeur, backgroundColor: p.selection }]}
          >
            <AvatarR
              identifiant={joueur.id}
              initialeMin={TAILLE_MIN_V2}
              photoUrl={joueur.avatarUrl}
              pseudo={joueur.username}
              taille={NOTE.avatar}
            />
            {place.largeur > NOTE.hauteur ? (
              <TexteV2 couleur={p.vertTexte} numberOfLines={1} scalable={false} style={styles.montant} typo="petitGras">
                {texte}
              </TexteV2>
            ) : null}
          </View>
        ) : null}
      </View>
    );
  });
}

/**
 * The note's left padding of 3 centres the avatar of 18 in a note shrunk to 24.
 */
const styles = StyleSheet.create({
  repere: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  tige: { position: 'absolute', width: 1 },
  point: {
    position: 'absolute',
    width: 2 * (POINT + ANNEAU),
    height: 2 * (POINT + ANNEAU),
    borderRadius: POINT + ANNEAU,
    borderWidth: ANNEAU,
  },
  note: {
    position: 'absolute',
    height: NOTE.hauteur,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    paddingLeft: 3,
    borderRadius: RAYONS_V2.rond,
  },
  montant: { flexShrink: 1, fontVariant: ['tabular-nums'] },
});
