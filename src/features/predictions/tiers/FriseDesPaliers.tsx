import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour, filet } from '#/design/tokens/surfaceStyles';
import type { PredictorTier } from '#/features/predictions/records';
import { nomDePalier } from '#/features/predictions/tierReading';
import { TexteV2 } from '#/ui/text/TexteV2';
import { InsignePalier } from './InsignePalier';
import { paliersDeLaFrise } from './tierLadder';

const INSIGNE = 44;
const CERCLE = { ecart: 2, trait: 1.5 };
/** Above this font scale five names no longer fit side by side. */
const SEUIL_DE_LA_LISTE = 1.15;

export function FriseDesPaliers({ niveau, paliers }: { niveau: number; paliers: readonly PredictorTier[] }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const enListe = useWindowDimensions().fontScale > SEUIL_DE_LA_LISTE;
  const montres = paliersDeLaFrise(paliers, niveau).map(({ level, name, minScore }) => ({
    level,
    mien: level === niveau,
    nom: nomDePalier(name),
    seuil: formatNombre(minScore),
  }));
  const liste = montres
    .map(({ mien, nom, seuil }) =>
      t(mien ? 'refonte.pronostics.palierLuMien' : 'refonte.pronostics.palierLu', { nom, seuil }),
    )
    .join(', ');

  return (
    <View
      accessibilityLabel={t('refonte.pronostics.friseLue', { liste })}
      accessibilityRole="summary"
      accessible
      style={[styles.frise, enListe ? styles.liste : styles.colonnes, filet(p.filet, 'haut')]}
      testID="pronostics-frise-paliers"
    >
      {montres.map(({ level, mien, nom, seuil }) => (
        <View key={level} style={enListe ? styles.rangee : styles.colonne} testID={`pronostics-frise-${level}`}>
          <View style={styles.case}>
            <InsignePalier niveau={level} taille={INSIGNE} verrouille={level > niveau} />
            {mien ? <View style={[styles.cercle, contour(p.vertTexte, CERCLE.trait)]} /> : null}
          </View>
          <TexteV2
            align={enListe ? undefined : 'center'}
            couleur={mien ? p.texte : p.texteTertiaire}
            numberOfLines={enListe ? undefined : 2}
            style={enListe ? styles.nomEnListe : styles.nom}
            typo={mien ? 'petitGras' : 'petit'}
          >
            {nom}
          </TexteV2>
          <TexteV2 couleur={p.texteTertiaire} style={styles.seuil} typo="petit">
            {seuil}
          </TexteV2>
        </View>
      ))}
    </View>
  );
}

const DEBORD = -(CERCLE.ecart + CERCLE.trait);

const styles = StyleSheet.create({
  frise: { paddingTop: ESPACES_V2.l },
  colonnes: { flexDirection: 'row' },
  liste: { gap: ESPACES_V2.m },
  colonne: { flex: 1, alignItems: 'center', gap: ESPACES_V2.micro },
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  case: { width: INSIGNE, height: INSIGNE },
  cercle: {
    position: 'absolute',
    top: DEBORD,
    right: DEBORD,
    bottom: DEBORD,
    left: DEBORD,
    borderRadius: RAYONS_V2.rond,
  },
  nom: { flexGrow: 1, marginTop: ESPACES_V2.s, paddingHorizontal: ESPACES_V2.micro },
  nomEnListe: { flex: 1 },
  seuil: { fontVariant: ['tabular-nums'] },
});
