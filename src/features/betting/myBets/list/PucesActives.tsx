import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { FILTRES_PAR_DEFAUT, type FiltresZarnel } from '#/features/betting/history/betFilters';
import { pucesDesFiltres } from '#/features/betting/myBets/filters/filterRanges';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface PucesActivesProps {
  filtres: FiltresZarnel;
  onChange: (filtres: FiltresZarnel) => void;
}

/** What keeps bets from the list; a touch takes it away. */
export function PucesActives({ filtres, onChange }: PucesActivesProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const puces = pucesDesFiltres(t, filtres);
  if (puces.length === 0) return null;
  return (
    <ScrollView
      contentContainerStyle={styles.contenu}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.rangee}
    >
      {puces.map(({ cle, libelle }) => (
        <Touchable
          accessibilityLabel={t('zarnel.filters.removeChip', { filtre: libelle })}
          hitSlop={CIBLE}
          key={cle}
          onPress={() => onChange({ ...filtres, [cle]: 'all' })}
          style={[styles.puce, { backgroundColor: p.encre }]}
          testID={`mes-paris-puce-${cle}`}
        >
          <TexteV2 couleur={p.surEncre} typo="puceChoisie">
            {libelle}
          </TexteV2>
          <Icon color={p.surEncre} name="close" size={14} />
        </Touchable>
      ))}
      <View>
        <BoutonV2
          libelle={t('zarnel.filters.clearAll')}
          onPress={() => onChange(FILTRES_PAR_DEFAUT)}
          taille="petit"
          variante="texte"
        />
      </View>
    </ScrollView>
  );
}

const CIBLE = { top: 6, bottom: 6 };

const styles = StyleSheet.create({
  rangee: { flexGrow: 0, marginBottom: ESPACES_V2.l },
  contenu: { gap: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge },
  puce: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    minHeight: HAUTEURS_V2.puce,
    paddingHorizontal: COMPOSANTS_V2.puce.rembourrage,
    borderRadius: RAYONS_V2.puce,
    borderCurve: 'continuous',
  },
});
