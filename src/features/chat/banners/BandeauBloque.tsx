import { useTranslation } from 'react-i18next';
import { BarreDuBas } from './BarreDuBas';

export function BandeauBloque({ nom }: { nom: string }) {
  const { t } = useTranslation();
  return <BarreDuBas phrase={t('refonte.conversation.bloque', { nom })} testID="conversation-bloque" />;
}
