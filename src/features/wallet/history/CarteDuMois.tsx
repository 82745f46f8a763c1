import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { amountTexts } from '#/features/wallet/hiddenAmounts';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { FigureTile, TileRow } from './figureTiles';
import { spreadLine } from './rows';

export interface ResumeDuMois {
  nom: string;
  /** Null until it is known. */
  compte: number | null;
  entrees: number;
  sorties: number;
}

export function CarteDuMois({
  mois: { nom, compte, entrees, sorties },
  masque,
}: {
  mois: ResumeDuMois;
  masque: boolean;
}) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const count = compte === null ? null : t('refonteV2.historique.nombreMouvements', { count: compte });
  const segment = (amount: number, backgroundColor: string) =>
    amount > 0 ? <View style={[styles.segment, { flex: amount / (entrees + sorties), backgroundColor }]} /> : null;
  return (
    <View style={[styles.place, styles.card, { backgroundColor: p.carte }]} testID="historique-mois">
      <View
        accessibilityLabel={count ? `${nom}, ${count}` : nom}
        accessibilityRole="header"
        accessible
        style={spreadLine}
      >
        <TexteV2 couleur={p.texteTertiaire} typo="libelle">
          {nom}
        </TexteV2>
        {count ? (
          <TexteV2 couleur={p.texteTertiaire} testID="historique-mois-compte" typo="meta">
            {count}
          </TexteV2>
        ) : null}
      </View>
      <TileRow testID="historique-mois-tuiles">
        <FigureTile
          amount={amountTexts(entrees, masque, { signe: true })}
          label={t('refonteV2.historique.entrees')}
          surface={p.tuile}
          valueTestID="historique-mois-entrees"
        />
        <FigureTile
          amount={amountTexts(-sorties, masque)}
          label={t('refonteV2.historique.sorties')}
          surface={p.tuile}
          valueTestID="historique-mois-sorties"
        />
      </TileRow>
      {entrees + sorties > 0 ? (
        <View aria-hidden style={styles.bar} testID="historique-mois-barre">
          {segment(entrees, p.texte)}
          {segment(sorties, p.texteTertiaire)}
        </View>
      ) : null}
    </View>
  );
}

export const MonthSkeleton = () => (
  <View style={styles.place}>
    <SqueletteV2 hauteur={149} rayon={RAYONS_V2.bloc} />
  </View>
);

const { hauteur, ecart } = COMPOSANTS_V2.repartition;

const styles = StyleSheet.create({
  place: { marginHorizontal: MESURES_V2.marge },
  card: { gap: ESPACES_V2.ml, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.bloc, borderCurve: 'continuous' },
  bar: { flexDirection: 'row', gap: ecart, height: hauteur },
  segment: { minWidth: hauteur, borderRadius: hauteur / 2 },
});
