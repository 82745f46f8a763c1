/*
 * Measures its own width, turns the instants into horizontal positions and hands these to the
 * cursor hook, whose index decides which moment is read. The same moment feeds the reading row,
 * the drawn frame and the spoken value, so they agree. With no cursor, the last moment is read.
 * Arrow keys and accessibility actions step through the same function, and losing focus drops the
 * cursor.
 */
import { useState } from 'react';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { formatPct } from '#/core/format/amounts';
import { stepOnArrows } from '#/ui/controls/stepOnArrows';
import { Cadre } from './Cadre';
import { abscissesDuTemps, ECHELLE, HAUTEUR_GRAPHE_MARCHE, type Serie } from './geometry';
import type { GrapheMarcheProps } from './graphProps';
import { Lecture } from './Lecture';
import { useCurseur } from './useCurseur';

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

/**
 * Compares the followed share with the rest at one moment; a missing share counts as 0. With 40,
 * 40 and 20, following a 40 gives 'egalite' and following the 20 gives 'derriere'.
 */
function placeDe(series: readonly Serie[], suivie: string, index: number) {
  const parts = series.map(({ parts }) => parts[index] ?? 0);
  const sienne = series.find(({ code }) => code === suivie)?.parts[index] ?? 0;
  if (parts.some((part) => part > sienne)) return 'derriere';
  // The followed share matches itself, so only a second match makes a tie.
  return parts.filter((part) => part === sienne).length > 1 ? 'egalite' : 'mene';
}

/** The shares of an event's outcomes over time, one of them in front. */
export function GrapheMarche(props: GrapheMarcheProps) {
  const { instants, series, lecture, description, testID } = props;
  // Stays 0 until the first layout; the frame is not mounted before then.
  const [largeur, setLargeur] = useState(0);
  const plot = Math.max(0, largeur - ECHELLE);
  const abscisses = abscissesDuTemps(instants, plot);
  const { index, geste, boite, avancer, lacher } = useCurseur(abscisses);

  const dernier = instants.length - 1;
  const lu = index ?? dernier;
  const point = lecture(lu);
  // A code that matches no series falls back to the first one.
  const suivie = series.find(({ code }) => code === props.suivie) ?? series[0];
  const parts = series.map(({ libelle, parts }) => `${libelle} ${formatPct(parts[lu] ?? 0)}`);
  // Only an empty list gets here. The return has to stay below the hooks, which must run on each
  // render.
  if (!suivie) return null;

  return (
    <GestureDetector gesture={geste}>
      <View
        accessibilityActions={ACTIONS}
        accessibilityLabel={description}
        accessibilityRole="adjustable"
        accessible
        aria-valuemax={dernier}
        aria-valuemin={0}
        aria-valuenow={lu}
        aria-valuetext={[point.date, ...parts, `${point.total} ZUV`, point.suite].join(', ')}
        onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
          avancer(nativeEvent.actionName === 'increment' ? 1 : -1)
        }
        onBlur={lacher}
        onKeyDown={stepOnArrows(avancer)}
        onLayout={({ nativeEvent }) => setLargeur(nativeEvent.layout.width)}
        ref={boite}
        style={styles.graphe}
        tabIndex={0}
        testID={testID}
      >
        <Lecture issue={suivie.libelle} lecture={point} place={placeDe(series, suivie.code, lu)} />
        {largeur > 0 ? (
          <Cadre {...props} abscisses={abscisses} index={index} largeur={largeur} plot={plot} suivie={suivie} />
        ) : null}
      </View>
    </GestureDetector>
  );
}

/**
 * A minimum, not a fixed height, so the reading row can grow with large text.
 */
const styles = StyleSheet.create({
  graphe: { minHeight: HAUTEUR_GRAPHE_MARCHE, userSelect: 'none' },
});
