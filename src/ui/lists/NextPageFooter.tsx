import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BandeauFilV2 } from '#/ui/bars/BandeauFilV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import type { NextPage } from './useNextPage';

/** Under a paged list: the wait for its next page, or why it hasn't come. */
export function NextPageFooter({ next, waiting }: { next: NextPage; waiting?: ReactNode }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  if (!next.hasNextPage) return null;
  if (next.hasFailed) {
    return (
      <BandeauFilV2
        action={{ libelle: t('common.retry'), onPress: next.retry }}
        inset
        texte={t('common.nextPageFailed')}
      />
    );
  }
  return (
    waiting ?? (
      <EnChargement style={styles.waiting}>
        <ActivityIndicator aria-hidden color={texteSecondaire} />
      </EnChargement>
    )
  );
}

const styles = StyleSheet.create({ waiting: { paddingVertical: ESPACES_V2.xl } });
