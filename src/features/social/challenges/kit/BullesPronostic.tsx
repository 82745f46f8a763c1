import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { BullesParier } from '#/features/betting/outcomes/BullesParier';
import type { JoueurDefi } from '#/features/social/challenges/challenge';
import { PercheAvatars } from '#/ui/outcomes/PercheAvatars';

interface Props {
  issues: ComponentProps<typeof BullesParier>['bulles'];
  choisie: string | null;
  moi: JoueurDefi | null;
  adversaires: readonly JoueurDefi[];
  onChoisir: ((code: string) => void) | undefined;
  accessibilityLabel: string;
}

/** The sides to choose from: the member sits on the chosen one, their opponents on the other. */
export function BullesPronostic({ issues, moi, adversaires, ...choice }: Props) {
  const { page } = useRefonteV2();
  return (
    <View style={styles.block}>
      <BullesParier {...choice} bulles={issues} taille="grande" />
      <View style={[StyleSheet.absoluteFill, styles.perches]}>
        {issues.map(({ code }) => {
          const joueurs = code === choice.choisie ? [moi ?? []].flat() : adversaires;
          return (
            <View key={code} style={styles.slot}>
              <PercheAvatars anneau={page} joueurs={joueurs} />
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: COMPOSANTS_V2.perche.remontee + ESPACES_V2.m },
  perches: { flexDirection: 'row', gap: COMPOSANTS_V2.bulles.ecart, pointerEvents: 'none' },
  slot: { flex: 1 },
});
