import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { TexteV2 } from '#/ui/text/TexteV2';

export interface LigneCeremonie {
  libelle: string;
  valeur: string;
  or?: boolean;
}

/** Labels and their values, joined by dots. */
export function RegistreCeremonie({ lignes }: { lignes: readonly LigneCeremonie[] }) {
  const { t } = useTranslation();
  return (
    <View style={styles.registre}>
      {lignes.map(({ libelle, valeur, or }) => (
        <View
          accessibilityLabel={t('refonte.pari.optionA11y', { libelle, valeur })}
          accessible
          key={libelle}
          role="group"
          style={styles.ligne}
        >
          <TexteV2 couleur={OBSIDIENNE.texteSecondaire} style={styles.libelle} typo="corpsSerre">
            {libelle}
          </TexteV2>
          <View aria-hidden style={styles.points}>
            <Svg height={2} width="100%">
              <Line stroke="rgba(255,255,255,0.3)" strokeDasharray="1 2" x1={1} x2="100%" y1={1} y2={1} />
            </Svg>
          </View>
          <TexteV2 couleur={or ? SOMBRE_V2.or : OBSIDIENNE.texte} typo="corpsSerreGras">
            {valeur}
          </TexteV2>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  registre: { gap: ESPACES_V2.m },
  ligne: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.s },
  libelle: { flexShrink: 1 },
  points: { flex: 1, minWidth: ESPACES_V2.m, height: 2, alignSelf: 'center', marginTop: 6 },
});
