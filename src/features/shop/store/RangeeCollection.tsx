import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import type { avanceeCollection } from '#/features/shop/shopRules';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

type RangeeCollectionProps = ReturnType<typeof avanceeCollection> & { onOuvrir: () => void };

/** How much of the shop the member owns. */
export function RangeeCollection({ possedes, total, part, onOuvrir }: RangeeCollectionProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const titre = t('refonte.boutique.onglet.collection');
  const resume = t('refonteV2.boutique.nDesEnVente', { count: possedes, total });
  return (
    <Touchable
      accessibilityHint={t('refonte.boutique.ouvrir')}
      accessibilityLabel={`${titre}, ${resume}`}
      flat
      onPress={() => onOuvrir()}
      scale="subtle"
      style={[styles.rangee, { backgroundColor: p.carte }]}
      testID="boutique-collection"
    >
      <ObjetIllustre objet="chest" taille={40} />
      <View style={styles.textes}>
        <TexteV2 typo="corpsSerreGras">{titre}</TexteV2>
        <TexteV2 couleur={p.texteSecondaire} typo="corpsSerre">
          {resume}
        </TexteV2>
        <View style={[styles.barre, styles.piste, { backgroundColor: p.secondaire }]}>
          {part > 0 ? (
            <View style={[styles.barre, { width: `${Math.round(part * 100)}%`, backgroundColor: p.or }]} />
          ) : null}
        </View>
      </View>
      <Icon color={p.texteTertiaire} name="chevron-forward" size={16} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: 64,
    marginTop: ESPACES_V2.lx,
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  textes: { flex: 1 },
  barre: { height: 6, borderRadius: 3 },
  piste: { marginTop: ESPACES_V2.m, overflow: 'hidden' },
});
