import { useTranslation } from 'react-i18next';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';

interface BoutonRetourProps {
  onRetour: () => void;
  testID?: string | undefined;
}

export function BoutonRetour({ onRetour, testID }: BoutonRetourProps) {
  const { t } = useTranslation();
  return <BoutonEntete icone="chevron-back" libelle={t('common.back')} onPress={onRetour} testID={testID} />;
}
