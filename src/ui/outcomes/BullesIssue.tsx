import { StyleSheet, View } from 'react-native';
import type { TintValue } from '#/design/color/outcomeInks';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { Bulle, type EntreeIssue } from './Bulle';
import type { TailleDeBulle } from './bubbleLook';

interface Props {
  issues: readonly EntreeIssue[];
  choisie?: string | null;
  forte?: string | null;
  couleurs?: ReadonlyMap<string, TintValue> | null;
  /** The outcome that the member backs. */
  toi?: string | null;
  taille?: TailleDeBulle;
  /** The colour of the surface behind the row. */
  anneauPerche?: string;
  /** In a recycled row, where the perched members would arrive anew with every item. */
  immobile?: boolean;
  /** Without it the outcomes can be read, not pressed. */
  onChoisir?: (code: string) => void;
}

/** The outcomes of an event side by side. */
export function BullesIssue({
  issues,
  choisie,
  forte,
  couleurs,
  toi,
  taille = 'normale',
  anneauPerche,
  immobile,
  onChoisir,
}: Props) {
  const { page } = useRefonteV2();
  const perched = issues.some(({ joueurs }) => joueurs?.length);
  return (
    <View style={[styles.row, perched && styles.perched]}>
      {issues.map((issue) => (
        <Bulle
          {...issue}
          anneauPerche={anneauPerche ?? page}
          choisie={issue.code === choisie}
          couleur={couleurs?.get(issue.code) ?? null}
          forte={issue.code === forte}
          immobile={immobile}
          key={issue.code}
          onPress={onChoisir && (() => onChoisir(issue.code))}
          taille={taille}
          toi={issue.code === toi}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: COMPOSANTS_V2.bulles.ecart },
  perched: { marginTop: COMPOSANTS_V2.perche.remontee },
});
