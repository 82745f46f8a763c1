import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Phrase } from '#/features/betting/steps/blocks/Phrase';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { TitreResultat } from '#/features/betting/steps/blocks/TitreResultat';
import { type LigneDeRegistre, Registre } from '#/ui/controls/Registre';

interface MiseEnPageProps {
  tete: ReactNode;
  titre: string;
  phrase: string;
  /** Between the sentence and the figures. */
  avancement?: ReactNode;
  lignes?: readonly LigneDeRegistre[];
  boutons: ReactNode;
  /** In the middle, for a result that stays as it is. The others start at one height, whatever comes to them. */
  centre?: boolean;
}

/** The order in which every result is told: who, what, how much, what next. */
export const MiseEnPage = ({
  tete,
  titre,
  phrase,
  avancement,
  lignes = [],
  boutons,
  centre = false,
}: MiseEnPageProps) => (
  <View style={styles.page}>
    <View style={[styles.recit, centre && styles.centre]}>
      {centre ? null : <View style={styles.avant} />}
      <View accessibilityLiveRegion="polite" style={styles.annonce}>
        {tete}
        <View style={styles.textes}>
          {titre ? <TitreResultat texte={titre} /> : null}
          <Phrase texte={phrase} />
        </View>
      </View>
      {avancement}
      {lignes.length > 0 ? <Registre aLaLigneEnTresGrand lignes={lignes} style={styles.registre} /> : null}
    </View>
    {boutons}
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between', gap: ESPACES_V2.xl },
  recit: { flexGrow: 1, gap: ESPACES_V2.xl },
  centre: { justifyContent: 'center' },
  avant: { flexGrow: 1, maxHeight: 64 },
  annonce: { gap: ESPACES_V2.lx },
  textes: { gap: ESPACES_V2.m },
  registre: { marginHorizontal: RETRAIT },
});
