import { memo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { colonneDescend, dureeColonne, MUR, type TuileDuMur } from './composition';
import { Piste } from './Piste';
import { Tuile } from './Tuile';

interface ColonneProps {
  tuiles: readonly TuileDuMur[];
  index: number;
  anime: boolean;
}

const COPIES = Array.from({ length: MUR.repetitions }, (_, copie) => copie);

export const Colonne = memo(function Colonne({ tuiles, index, anime }: ColonneProps) {
  const [periode, setPeriode] = useState(0);
  const mesurer = ({ nativeEvent }: LayoutChangeEvent) => setPeriode(Math.ceil(nativeEvent.layout.height) + MUR.ecart);
  return (
    <View style={styles.colonne}>
      <Piste
        anime={anime}
        descend={colonneDescend(index)}
        duree={dureeColonne(index)}
        periode={periode}
        style={styles.pile}
      >
        {COPIES.map((copie) => (
          <View key={copie} onLayout={copie === 0 ? mesurer : undefined} style={styles.pile}>
            {tuiles.map((tuile) => (
              <Tuile key={tuile.cle} tuile={tuile} />
            ))}
          </View>
        ))}
      </Piste>
    </View>
  );
});

const styles = StyleSheet.create({
  colonne: { width: MUR.largeurColonne },
  pile: { gap: MUR.ecart },
});
