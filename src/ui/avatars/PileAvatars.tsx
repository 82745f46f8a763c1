import { StyleSheet, View } from 'react-native';
import { AvatarR } from './AvatarR';

export interface JoueurDePile {
  id: string;
  pseudo: string;
  photoUrl?: string | null;
}

interface PileAvatarsProps {
  joueurs: readonly JoueurDePile[];
  taille?: number;
  anneau?: string;
  /** How far each avatar covers the one before it. */
  chevauchement?: number;
  maximum?: number;
  /** The smallest size in which an initial is written. */
  initialeMin?: number;
}

export function PileAvatars({
  joueurs,
  taille = 18,
  anneau,
  chevauchement,
  maximum = 3,
  initialeMin,
}: PileAvatarsProps) {
  const overlap = chevauchement ?? Math.round(0.38 * taille);
  return (
    <View aria-hidden style={styles.rangee}>
      {joueurs.slice(0, maximum).map(({ id, pseudo, photoUrl }, index) => (
        <AvatarR
          anneau={anneau}
          identifiant={id}
          initialeMin={initialeMin}
          // biome-ignore lint/suspicious/noArrayIndexKey: in a recycled row the next members take the same views.
          key={index}
          photoUrl={photoUrl}
          pseudo={pseudo}
          style={index > 0 && { marginLeft: -overlap }}
          taille={taille}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ rangee: { flexDirection: 'row', alignItems: 'center' } });
