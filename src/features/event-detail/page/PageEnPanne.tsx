import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getErrorStatus } from '#/core/api/apiErrors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { EtatV2 } from '#/ui/sheets/EtatV2';

interface PageEnPanneProps {
  erreur: unknown;
  onReessayer: () => void;
  onRetour: () => void;
}

const DISPARU = [400, 404, 410];

/** In place of an event that can't be shown. */
export function PageEnPanne({ erreur, onReessayer, onRetour }: PageEnPanneProps) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const enLigne = useIsOnline();
  const disparu = DISPARU.includes(getErrorStatus(erreur) ?? 0);
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="event-detail-panne">
      <EnteteV2 onRetour={onRetour} titre={t('eventDetail.title')} titreDetail />
      {disparu ? (
        <EtatV2
          action={{ libelle: t('refonte.detail.retour'), onPress: onRetour }}
          phrase={t('eventDetail.goneText')}
          titre={t('eventDetail.gone')}
          type="vide"
        />
      ) : (
        <EtatV2
          action={{ libelle: t('common.retry'), onPress: onReessayer }}
          phrase={t(enLigne ? 'eventDetail.failedText' : 'eventDetail.offlineText')}
          titre={t('eventDetail.failed')}
          type={enLigne ? 'erreur' : 'horsLigne'}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
