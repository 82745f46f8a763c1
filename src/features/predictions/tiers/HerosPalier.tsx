import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { PredictorTier } from '#/features/predictions/records';
import { type LectureDePalier, NOMBRE_DE_PALIERS } from '#/features/predictions/tierReading';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { CouronneDesPaliers, InsigneFlottant } from './CouronneDesPaliers';
import { FriseDesPaliers } from './FriseDesPaliers';
import { InsignePalier } from './InsignePalier';
import { BarrePalier } from './tierBars';
import { COURONNE } from './tierLadder';

interface Props {
  palier: LectureDePalier;
  paliers: readonly PredictorTier[] | undefined;
  onPronostiquer: () => void;
  onDouVient: () => void;
}

export function HerosPalier({ palier, paliers, onPronostiquer, onDouVient }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const enPile = useTexteTresGrand();
  const { niveau, nom, points } = palier;
  const echelon = { n: niveau, sur: NOMBRE_DE_PALIERS };
  const unite = t('refonte.pronostics.points', { count: points });

  return (
    <View style={[styles.carte, { backgroundColor: p.carte }]} testID="pronostics-heros">
      <View style={[styles.tete, !enPile && styles.rangee]}>
        <View aria-hidden style={styles.couronne}>
          <CouronneDesPaliers niveau={niveau} />
          <InsigneFlottant>
            <InsignePalier niveau={niveau} taille={84} />
          </InsigneFlottant>
        </View>
        <View
          accessibilityLabel={[t('refonte.pronostics.tonPalierLu', echelon), nom, formatNombre(points) + unite].join(
            ', ',
          )}
          accessibilityRole="summary"
          accessible
          style={[styles.lecture, !enPile && styles.large]}
          testID="pronostics-heros-lu"
        >
          <TexteV2 couleur={p.texteTertiaire} typo="libelle">
            {t('refonte.pronostics.tonPalier', echelon)}
          </TexteV2>
          <TexteV2 numberOfLines={enPile ? undefined : 2} typo="nomPalier">
            {nom}
          </TexteV2>
          <TexteV2 testID="pronostics-points" typo="titreCarte">
            {formatNombre(points)}
            <TexteV2 couleur={p.texteSecondaire}>{unite}</TexteV2>
          </TexteV2>
        </View>
      </View>
      <ProchainPalier palier={palier} />
      {paliers?.length ? <FriseDesPaliers niveau={niveau} paliers={paliers} /> : null}
      <View style={[styles.boutons, !enPile && styles.rangee]}>
        <BoutonV2
          libelle={t('refonte.pronostics.pronostiquer')}
          onPress={onPronostiquer}
          part={enPile ? undefined : 1}
          pleineLargeur={enPile}
          taille="grand"
          testID="pronostics-pronostiquer"
          variante="principal"
        />
        <BoutonV2
          libelle={t('refonte.pronostics.douVient')}
          onPress={onDouVient}
          pleineLargeur={enPile}
          taille="grand"
          testID="pronostics-dou-vient"
        />
      </View>
    </View>
  );
}

function ProchainPalier({ palier: { niveau, prochain } }: Pick<Props, 'palier'>) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  if (!prochain) {
    return (
      <TexteV2 couleur={p.texteSecondaire} typo="corpsSerre">
        {t('refonte.pronostics.sommet')}
      </TexteV2>
    );
  }
  const { nom, seuil, restant, ratio } = prochain;
  return (
    <View style={[styles.rangee, styles.prochain]}>
      <View style={[styles.large, styles.distance]}>
        <View style={styles.encore}>
          <TexteV2 couleur={p.texteSecondaire} style={styles.souple} testID="pronostics-encore" typo="corpsSerre">
            {t('refonte.pronostics.encore')}
            <TexteV2 typo="corpsSerreGras">
              {formatNombre(restant) + t('refonte.pronostics.points', { count: restant })}
            </TexteV2>
          </TexteV2>
          <TexteV2 couleur={p.texteTertiaire} typo="meta">
            {formatNombre(seuil)}
          </TexteV2>
        </View>
        <BarrePalier
          accessibilityLabel={t('refonte.palier.progression', { nom, pourcent: Math.round(ratio * 100) })}
          ratio={ratio}
        />
      </View>
      <InsignePalier
        libelle={t('refonteV2.classement.insigneVerrouille', { nom })}
        niveau={niveau + 1}
        taille={44}
        verrouille
      />
    </View>
  );
}

const styles = StyleSheet.create({
  carte: { gap: ESPACES_V2.l, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.bloc, borderCurve: 'continuous' },
  tete: { gap: ESPACES_V2.l },
  rangee: { flexDirection: 'row', alignItems: 'center' },
  couronne: { width: COURONNE.cote, height: COURONNE.cote, alignItems: 'center', justifyContent: 'center' },
  lecture: { gap: ESPACES_V2.xs },
  large: { flex: 1 },
  souple: { flexShrink: 1 },
  prochain: { gap: ESPACES_V2.ml },
  distance: { gap: ESPACES_V2.m },
  encore: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.m,
  },
  boutons: { gap: ESPACES_V2.m },
});
