import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { Pied } from './railElements';

/** One line in the place of people who couldn't be loaded. */
export function RailFailure({ rail, text, onRetry }: { rail: string; text: string; onRetry: () => unknown }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.failure} testID={`discover-panne-${rail}`}>
      <TexteV2 align="center" couleur={texteTertiaire} typo="meta">
        {text}
      </TexteV2>
      <Touchable
        accessibilityLabel={t('common.retry')}
        flat
        noScale
        onPress={() => onRetry()}
        style={styles.block}
        testID={`discover-reessayer-${rail}`}
      >
        <TexteV2 typo="corpsSerreGras">{t('common.retry')}</TexteV2>
      </Touchable>
    </View>
  );
}

export const PiedDeRail = memo(function PiedDeRail({ rail, titre, etat, onVoirPlus, onReessayer }: Pied) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  if (etat === 'fin') return null;
  if (etat === 'chargement') {
    return (
      <EnChargement
        accessibilityLabel={t('discoverPages.loadingMore')}
        style={styles.block}
        testID={`discover-chargement-${rail}`}
      >
        <ActivityIndicator aria-hidden color={texteTertiaire} size="small" />
      </EnChargement>
    );
  }
  if (etat === 'suite') {
    return (
      <Touchable
        accessibilityLabel={t('discoverPages.seeMoreA11y', { rail: titre })}
        flat
        noScale
        onPress={() => onVoirPlus()}
        style={styles.block}
        testID={`discover-voir-plus-${rail}`}
      >
        <TexteV2 couleur={texteSecondaire} typo="corpsSerreFort">
          {t('discoverPages.seeMore')}
        </TexteV2>
        <Icon color={texteSecondaire} name="chevron-down" size={14} />
      </Touchable>
    );
  }
  const text = t(etat === 'panne' ? 'discoverPages.railError' : 'discoverPages.moreError');
  return <RailFailure onRetry={onReessayer} rail={rail} text={text} />;
});

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.xs,
    minHeight: MESURES_V2.cible,
  },
  failure: { paddingTop: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge },
});
