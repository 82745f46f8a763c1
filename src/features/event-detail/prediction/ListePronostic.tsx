import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour, filet } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { type ChoixDePronostic, useLectureDuRadio } from './BullesPronostic';
import { parPart } from './predictionState';

const EN_TETE = 3;
const ICONE = 20;
const MARQUE = 18;

/** Many outcomes, the favourites first. */
export function ListePronostic(props: ChoixDePronostic & { toutes: boolean }) {
  const { issues, choisie, onChoisir, toutes } = props;
  const p = useRefonteV2();
  const lue = useLectureDuRadio(props);
  const rangees = toutes ? parPart(issues) : parPart(issues).slice(0, EN_TETE);
  return (
    <View accessibilityRole="radiogroup" style={[styles.liste, { backgroundColor: p.tuile }]}>
      {rangees.map((issue, rang) => (
        <Touchable
          {...lue(issue)}
          key={issue.code}
          noScale
          onPress={() => onChoisir(issue.code)}
          style={[styles.rangee, rang > 0 && filet(p.filet, 'haut')]}
        >
          {issue.iconUrl ? <OptimizedImage decodeWidth={ICONE} size={ICONE} uri={issue.iconUrl} /> : null}
          <TexteV2 numberOfLines={1} style={styles.libelle} typo="corpsSerreGras">
            {issue.libelle}
          </TexteV2>
          {issue.part === null ? null : (
            <TexteV2 couleur={p.texteSecondaire} style={styles.part} typo="metaFort">
              {formatPct(issue.part)}
            </TexteV2>
          )}
          <View
            style={[styles.marque, issue.code === choisie ? { backgroundColor: p.texte } : contour(p.piste, 1.5)]}
          />
        </Touchable>
      ))}
    </View>
  );
}

export function VoirLesIssues({ nombre, onPress }: { nombre: number; onPress: () => void }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const libelle = t('refonte.detail.prono.voirLesIssues', { count: nombre });
  return (
    <Touchable accessibilityLabel={libelle} onPress={() => onPress()} style={styles.voir} testID="prono-voir-toutes">
      <TexteV2 typo="corpsSerreFort">{libelle}</TexteV2>
      <Icon color={texteSecondaire} name="chevron-forward" size={15} />
    </Touchable>
  );
}

/** Which outcomes are listed: the first few, or once asked for, all. */
export function useToutesLesIssues(nombre: number) {
  const [toutes, lister] = useState(false);
  return { toutes, resteAVoir: !toutes && nombre > EN_TETE, listerTout: () => lister(true) };
}

const styles = StyleSheet.create({
  liste: { borderRadius: RAYONS_V2.bulle, borderCurve: 'continuous', paddingHorizontal: ESPACES_V2.ml },
  rangee: { minHeight: MESURES_V2.cible, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  libelle: { flex: 1 },
  part: { fontVariant: ['tabular-nums'] },
  marque: { width: MARQUE, height: MARQUE, borderRadius: MARQUE / 2 },
  voir: {
    minHeight: MESURES_V2.cible,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.xs,
  },
});
