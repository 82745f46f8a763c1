import { useTranslation } from 'react-i18next';
import { EtatV2 } from '#/ui/sheets/EtatV2';

export function LoadFailure({ onRetry }: { onRetry: () => unknown }) {
  const { t } = useTranslation();
  const action = { libelle: t('common.retry'), onPress: () => void onRetry() };
  return <EtatV2 action={action} titre={t('h2h.loadError')} type="erreur" />;
}
