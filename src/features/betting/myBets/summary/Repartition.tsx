import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BarreRepartition } from '#/ui/bars/BarreRepartition';
import { TexteV2 } from '#/ui/text/TexteV2';

interface RepartitionProps {
  /** In hundredths of a ZUV. */
  pris: number;
  attente: number;
}

function Legende({ montant, suite }: { montant: number; suite: string }) {
  const p = useRefonteV2();
  return (
    <TexteV2 couleur={p.texteTertiaire} typo="meta">
      <TexteV2 style={styles.chiffres} typo="metaGras">
        {formatZuv(montant, { unite: false })}
      </TexteV2>
      {` ${suite}`}
    </TexteV2>
  );
}

/** How much of the stakes has met somebody. */
export function Repartition({ pris, attente }: RepartitionProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.bloc}>
      <BarreRepartition
        accessibilityLabel={t('refonteV2.mesParis.repartitionA11y', {
          pris: formatZuv(pris),
          total: formatZuv(pris + attente),
        })}
        segments={[
          { part: pris, etat: 'pris' },
          { part: attente, etat: 'attente' },
        ]}
      />
      <View style={styles.legende}>
        {pris > 0 ? <Legende montant={pris} suite={t('refonteV2.mesParis.prisParUnAdversaire')} /> : <View />}
        {attente > 0 ? <Legende montant={attente} suite={t('refonteV2.mesParis.enAttente')} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: { gap: ESPACES_V2.m },
  legende: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: ESPACES_V2.ml },
  chiffres: { fontVariant: ['tabular-nums'] },
});
