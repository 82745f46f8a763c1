import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OBSIDIENNE } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { CampKlash } from './CampKlash';
import { PlaceLibre } from './PlaceLibre';

export interface PersonneDeKlash {
  id: string;
  pseudo: string;
  /** Gives the avatar its letter where `pseudo` is a word such as « Toi ». */
  username?: string;
  photoUrl: string | null;
}

interface DuelDeKlashProps {
  poseur: PersonneDeKlash;
  camp: string;
  campEnFace: string;
  releveur?: PersonneDeKlash | null | undefined;
  /** Stands across from the poster in place of the app's own free seat. */
  placeLibre?: ReactNode;
  onPressPoseur?: (() => void) | undefined;
  /** On a narrow card, which points out the side that can be taken. */
  etroit?: boolean;
}

/** Sides with longer names stand one under the other: cut, "Avant la pause" and "Après la pause" look alike. */
const LETTRES = { large: 11, etroit: 8 };

const Avatar = ({ id, pseudo, username = pseudo, photoUrl }: PersonneDeKlash) => (
  <AvatarR identifiant={id} photoUrl={photoUrl} pseudo={username} taille={avatar} />
);

/** Who holds which side of a klash. */
export function DuelDeKlash(props: DuelDeKlashProps) {
  const { poseur, camp, campEnFace, releveur, placeLibre, onPressPoseur, etroit = false } = props;
  const tresGrand = useTexteTresGrand();
  const empile = tresGrand || Math.max(camp.length, campEnFace.length) > LETTRES[etroit ? 'etroit' : 'large'];
  const position = (
    <>
      <Avatar {...poseur} />
      <View style={[styles.position, empile ? styles.auxDeuxBouts : styles.passeDessous]}>
        <TexteV2
          couleur={OBSIDIENNE.texte}
          numberOfLines={1}
          style={styles.nom}
          typo={etroit ? 'metaGras' : 'corpsSerreFort'}
        >
          {poseur.pseudo}
        </TexteV2>
        <CampKlash fort={!etroit} libelle={camp} />
      </View>
    </>
  );
  const place = releveur ? <Avatar {...releveur} /> : (placeLibre ?? <PlaceLibre />);
  return (
    <View style={[styles.duel, etroit && styles.etroit, empile && styles.empile]}>
      {onPressPoseur ? (
        <Touchable
          accessibilityLabel={[poseur.pseudo, camp].filter(Boolean).join(', ')}
          containerStyle={!empile && styles.poseur}
          hitSlop={(MESURES_V2.cible - avatar) / 2}
          onPress={onPressPoseur}
          style={styles.cote}
        >
          {position}
        </Touchable>
      ) : (
        <View style={[styles.cote, !empile && styles.poseur]}>{position}</View>
      )}
      {empile ? (
        <View style={[styles.cote, styles.auxDeuxBouts]}>
          {place}
          <CampKlash fort={etroit} libelle={campEnFace} />
        </View>
      ) : (
        <>
          <View style={styles.filetVertical} />
          <View style={[styles.cote, styles.enFace]}>
            <CampKlash fort={etroit} libelle={campEnFace} />
            {place}
          </View>
        </>
      )}
    </View>
  );
}

const { avatar, filetVertical, rembourrage } = COMPOSANTS_V2.carteKlash;
const styles = StyleSheet.create({
  duel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.l,
    paddingTop: rembourrage,
    borderTopWidth: 1,
    borderTopColor: OBSIDIENNE.filet,
  },
  etroit: { gap: ESPACES_V2.ml, paddingTop: ESPACES_V2.ml },
  empile: { flexDirection: 'column', alignItems: 'stretch', gap: ESPACES_V2.m },
  cote: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  poseur: { flex: 1 },
  position: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs },
  // A side that doesn't fit goes under the name instead of pushing it out.
  passeDessous: { flexWrap: 'wrap' },
  auxDeuxBouts: { justifyContent: 'space-between' },
  nom: { flexShrink: 1, maxWidth: '100%', marginRight: ESPACES_V2.xs },
  enFace: { flexShrink: 1, maxWidth: '48%' },
  filetVertical: {
    width: filetVertical.largeur,
    height: filetVertical.hauteur,
    backgroundColor: OBSIDIENNE.filetVertical,
  },
});
