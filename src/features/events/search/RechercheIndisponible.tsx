import { useTranslation } from 'react-i18next';
import { BandeauV2 } from '#/ui/bars/BandeauV2';

interface RechercheIndisponibleProps {
  /** There is no connection: the answer comes by itself with it. */
  enAttente: boolean;
  onReessayer: () => void;
}

export function RechercheIndisponible({ enAttente, onReessayer }: RechercheIndisponibleProps) {
  const { t } = useTranslation();
  return enAttente ? (
    <BandeauV2 icone="cloud-offline" texte={t('eventList.offlineText')} />
  ) : (
    <BandeauV2
      action={{ libelle: t('common.retry'), onPress: onReessayer }}
      icone="alert-circle-outline"
      texte={t('eventList.failed')}
    />
  );
}
