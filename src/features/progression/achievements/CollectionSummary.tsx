import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { CarteOr } from '#/features/progression/kit/cards';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BarreDesSucces } from './BarreDesSucces';
import type { Collection } from './collection';

export function CollectionSummary({ collection: { count, total, percent, next } }: { collection: Collection }) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const closest = next && t('refonteV2.progression.succesProchain', { nom: next.name });
  const spoken = [t('profile.succes.progressA11y', { unlocked: count, total, percent }), closest];
  return (
    <CarteOr style={styles.card} testID="succes-progression">
      <View accessibilityLabel={spoken.filter(Boolean).join(', ')} accessible style={styles.top}>
        <ObjetIllustre objet="trophy" taille={64} />
        <View style={styles.texts}>
          <TexteV2 typo="compteSucces">
            {formatNombre(count)}
            <TexteV2 couleur={texteSecondaire}>
              {t('refonteV2.progression.succesSur', { total: formatNombre(total) })}
            </TexteV2>
          </TexteV2>
          {closest ? (
            <TexteV2 couleur={texteSecondaire} typo="meta">
              {closest}
            </TexteV2>
          ) : null}
        </View>
      </View>
      <BarreDesSucces debloques={count} total={total} />
      <TexteV2 couleur={texteTertiaire} typo="meta">
        {t('refonteV2.progression.succesXpJamaisZuv')}
      </TexteV2>
    </CarteOr>
  );
}

const styles = StyleSheet.create({
  card: { gap: ESPACES_V2.ml },
  top: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.l },
  texts: { flex: 1, gap: ESPACES_V2.micro },
});
