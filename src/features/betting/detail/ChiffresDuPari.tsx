import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { registreDuPari } from '#/features/betting/model/ledger';
import { referenceDuPari } from '#/features/betting/placement/betFigures';
import type { Bet } from '#/features/betting/rules/bet';
import { LigneRegistre } from './LigneRegistre';

/** From the stake to what it brought, or may bring. */
export function ChiffresDuPari({ bet }: { bet: Bet }) {
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  const lignes = registreDuPari(bet, t).map(({ cle, ...ligne }) => (
    <LigneRegistre
      {...ligne}
      aLaLigneEnTresGrand
      key={cle}
      testID={`detail-pari-${cle}`}
      typoValeur={ligne.total ? 'titreEntete' : undefined}
    />
  ));
  return (
    <View style={[styles.chiffres, { backgroundColor: carte }]} testID="detail-pari-registre">
      {lignes.slice(0, -1)}
      <LigneRegistre
        aLaLigneEnTresGrand
        libelle={t('refonte.pari.resultat.reference')}
        valeur={referenceDuPari(bet.id)}
      />
      {lignes.at(-1)}
    </View>
  );
}

const styles = StyleSheet.create({
  chiffres: {
    marginHorizontal: MESURES_V2.marge,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.m,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
});
