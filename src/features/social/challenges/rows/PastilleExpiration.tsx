import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { formatEcheance } from '#/core/format/deadlines';
import { estEcheanceUrgente } from '#/ui/controls/estEcheanceUrgente';
import { PastilleV2 } from '#/ui/controls/PastilleV2';

interface Props {
  finIso?: string | null;
  /** The host's clock: the pill doesn't tick by itself. */
  maintenant: number;
  testID?: string;
}

/** How long a challenge still waits for its answer. */
export function PastilleExpiration({ finIso, maintenant, testID }: Props) {
  const { t } = useTranslation();
  const echeance = formatEcheance(finIso, maintenant, 'expire');
  if (!finIso || !echeance || echeance.passee) return null;
  const urgente = estEcheanceUrgente(finIso, maintenant);
  return (
    <View accessibilityLabel={echeance.lecteur} accessible testID={testID}>
      <PastilleV2
        icone={urgente ? 'time-outline' : undefined}
        libelle={t('refonteV2.accueil.expireDans', { duree: echeance.court })}
        variante={urgente ? 'urgence' : 'neutre'}
      />
    </View>
  );
}
