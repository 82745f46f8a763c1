import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import type { JoueurPerche } from '#/ui/outcomes/PercheAvatars';
import { Bulle, type BulleAParier } from './Bulle';

interface BullesParierProps {
  bulles: readonly BulleAParier[];
  choisie?: string | null;
  disposition?: 'ligne' | 'colonne';
  taille?: 'normale' | 'grande';
  /** The member, sitting on the chosen outcome. */
  moi?: JoueurPerche | null;
  /** The colour of the surface behind. */
  anneauPerche?: string;
  /** Without it the outcomes can be read, not chosen. */
  onChoisir?: (code: string) => void;
  accessibilityLabel: string;
}

/** The outcomes of an event, of which the member backs one. */
export function BullesParier({
  bulles,
  choisie = null,
  disposition = 'ligne',
  taille = 'normale',
  moi,
  anneauPerche,
  onChoisir,
  accessibilityLabel,
}: BullesParierProps) {
  const { feuille } = useRefonteV2();
  const ligne = disposition === 'ligne';
  const perche = Boolean(moi) && bulles.some(({ code }) => code === choisie);
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="radiogroup"
      style={[styles.groupe, ligne && styles.ligne, perche && styles.perche]}
    >
      {bulles.map((bulle, rang) => (
        <Bulle
          anneauPerche={anneauPerche ?? feuille}
          bulle={bulle}
          choisie={bulle.code === choisie}
          key={bulle.code}
          ligne={ligne}
          onPress={onChoisir && (() => onChoisir(bulle.code))}
          perche={bulle.code === choisie ? moi : null}
          rang={rang}
          taille={taille}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  groupe: { gap: COMPOSANTS_V2.bulles.ecart },
  ligne: { flexDirection: 'row' },
  perche: { marginTop: COMPOSANTS_V2.perche.remontee },
});
