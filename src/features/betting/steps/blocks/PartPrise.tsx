import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BarreRepartition } from '#/ui/bars/BarreRepartition';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { RETRAIT } from './retrait';

interface PartPriseProps {
  /** In hundredths of a ZUV. */
  pris: number;
  total: number;
  sousTexte?: string | undefined;
}

/** How much of the stake somebody has taken. */
export function PartPrise({ pris, total, sousTexte }: PartPriseProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View style={styles.bloc}>
      <View style={styles.tete}>
        <TexteV2 couleur={p.texteSecondaire} style={styles.libelle} typo="meta">
          {t('refonteV2.parier.prisParUnAdversaire')}
        </TexteV2>
        <TexteV2 style={styles.chiffres} typo="metaGras">
          {`${formatZuv(pris, { unite: false })} `}
          <TexteV2 couleur={p.texteTertiaire} typo="meta">
            {t('refonteV2.parier.prisSur', { total: formatZuv(total) })}
          </TexteV2>
        </TexteV2>
      </View>
      <BarreRepartition
        accessibilityLabel={t('refonteV2.parier.prisA11y', { pris: formatZuv(pris), total: formatZuv(total) })}
        segments={[
          { part: pris, etat: 'pris' },
          { part: Math.max(0, total - pris), etat: 'attente' },
        ]}
      />
      {sousTexte ? (
        <View style={styles.sousTexte}>
          <Icon color={p.texteTertiaire} name="time-outline" size={14} />
          <TexteV2 couleur={p.texteTertiaire} style={styles.libelle} typo="meta">
            {sousTexte}
          </TexteV2>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: { gap: ESPACES_V2.m, marginHorizontal: RETRAIT },
  tete: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.ml,
  },
  libelle: { flexShrink: 1 },
  chiffres: { fontVariant: ['tabular-nums'] },
  sousTexte: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s },
});
