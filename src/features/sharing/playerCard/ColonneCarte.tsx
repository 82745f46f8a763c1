import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { OBSIDIENNE, SOMBRE_V2 } from '#/design/tokens/colors';
import { CADRAN } from './cardGeometry';
import { INCONNU } from './figures';
import { TexteDeCarte } from './TexteDeCarte';

export interface FiguresDePalier {
  palier: { niveau: number; nom: string } | null;
  /** At the top tier there is no next threshold, and the ratio is 1. */
  points: { points: number; seuil: number | null; ratio: number } | null;
  amis: number | null;
}

/** The figures beside the dial. */
export function ColonneCarte({ palier, points, amis }: FiguresDePalier) {
  const { t } = useTranslation();
  const rang = palier && t('carteJoueur.palierSur', { n: palier.niveau, total: CADRAN.crans });
  return (
    <View style={styles.colonne}>
      <Chiffre libelle={t('carteJoueur.palier')} valeur={rang ?? INCONNU}>
        <View style={styles.trait} />
      </Chiffre>
      <Chiffre libelle={t('carteJoueur.points')} valeur={pointsEnMots(points)}>
        <View style={styles.barre}>
          <View style={[styles.avance, { width: `${100 * (points?.ratio ?? 0)}%` }]} />
        </View>
      </Chiffre>
      <Chiffre libelle={t('carteJoueur.amis')} valeur={amis === null ? INCONNU : formatNombre(amis)} />
    </View>
  );
}

function pointsEnMots(points: FiguresDePalier['points']) {
  if (!points) return INCONNU;
  const had = formatNombre(points.points);
  return points.seuil === null ? had : `${had} / ${formatNombre(points.seuil)}`;
}

const Chiffre = ({ libelle, valeur, children }: { libelle: string; valeur: string; children?: ReactNode }) => (
  <View>
    {children}
    <TexteDeCarte couleur={OBSIDIENNE.texteSecondaire} typo="petit">
      {libelle}
    </TexteDeCarte>
    <TexteDeCarte couleur={OBSIDIENNE.texte} style={styles.valeur} typo="metaGras">
      {valeur}
    </TexteDeCarte>
  </View>
);

const styles = StyleSheet.create({
  colonne: { flex: 1, justifyContent: 'center', gap: 18 },
  trait: { width: 16, height: 2, marginBottom: 9, backgroundColor: SOMBRE_V2.vertTexte },
  barre: { height: 4, marginBottom: 8, borderRadius: 2, backgroundColor: OBSIDIENNE.filetVertical, overflow: 'hidden' },
  avance: { height: 4, borderRadius: 2, backgroundColor: SOMBRE_V2.vertTexte },
  valeur: { marginTop: 2, fontVariant: ['tabular-nums'] },
});
