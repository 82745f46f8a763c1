import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { EtatV2 } from '#/ui/sheets/EtatV2';

/** In the place of a league that was deleted, or that the member is not in. */
export function LeagueGone({ compact }: { compact?: boolean }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <EtatV2
      action={{ libelle: t('common.back'), onPress: () => navigation.goBack() }}
      compact={compact}
      icone="people-outline"
      phrase={t('groups.chatGoneText')}
      titre={t('groups.chatGoneTitle')}
      type="vide"
    />
  );
}
