import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface EnTetePacksV2Props {
  titre: string;
  onRetour: () => void;
  droite?: ReactNode;
}

export function EnTetePacksV2({ titre, onRetour, droite }: EnTetePacksV2Props) {
  const { t } = useTranslation();
  const { texte } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  return (
    <View>
      <View style={styles.row}>
        <Touchable
          accessibilityLabel={t('common.back')}
          noScale
          onPress={() => onRetour()}
          style={styles.back}
          testID="packs-v2-retour"
        >
          <Icon color={texte} name="chevron-back" size={22} />
        </Touchable>
        <TexteV2 accessibilityRole="header" numberOfLines={tresGrand ? 2 : 1} style={styles.title} typo="titreSection">
          {titre}
        </TexteV2>
        {droite && !tresGrand ? <View>{droite}</View> : null}
      </View>
      {droite && tresGrand ? <View style={styles.secondRow}>{droite}</View> : null}
    </View>
  );
}

const { boutonEntete, entete, marge } = MESURES_V2;
const { micro, m } = ESPACES_V2;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: m,
    minHeight: entete,
    paddingLeft: micro,
    paddingRight: marge,
  },
  back: { width: boutonEntete, height: boutonEntete, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, minWidth: 0 },
  secondRow: { flexDirection: 'row', paddingLeft: micro + boutonEntete + m, paddingRight: marge, marginBottom: m },
});
