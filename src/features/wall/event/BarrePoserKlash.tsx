import { useTranslation } from 'react-i18next';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ActionCollee } from '#/ui/sheets/ActionCollee';

export function BarrePoserKlash({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <ActionCollee>
      <BoutonV2
        libelle={t('wall.createCta')}
        onPress={onPress}
        part={1}
        taille="feuille"
        testID="event-detail-poser-klash"
        variante="principal"
      />
    </ActionCollee>
  );
}
