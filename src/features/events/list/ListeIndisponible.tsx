import { useTranslation } from 'react-i18next';
import { EtatV2 } from '#/ui/sheets/EtatV2';

interface ListeIndisponibleProps {
  enLigne: boolean;
  onReessayer: () => void;
}

/** Nothing came, for want of a connection or of an answer. */
export function ListeIndisponible({ enLigne, onReessayer }: ListeIndisponibleProps) {
  const { t } = useTranslation();
  return enLigne ? (
    <EtatV2
      action={{ libelle: t('common.retry'), onPress: onReessayer }}
      phrase={t('eventList.failedText')}
      titre={t('eventList.failed')}
      type="erreur"
    />
  ) : (
    <EtatV2 phrase={t('eventList.offlineText')} titre={t('eventList.offline')} type="horsLigne" />
  );
}
