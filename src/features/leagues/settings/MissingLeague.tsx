import { useTranslation } from 'react-i18next';
import { LeagueGone } from '#/features/leagues/LeagueGone';
import { isOutOfReach } from '#/features/leagues/leagueRequests';
import { EtatV2 } from '#/ui/sheets/EtatV2';

interface MissingLeagueProps {
  query: { error: unknown; isError: boolean; isPaused: boolean; refetch: () => unknown };
}

/** What a page shows in the place of a league that it doesn't have. */
export function MissingLeague({ query: { error, isError, isPaused, refetch } }: MissingLeagueProps) {
  const { t } = useTranslation();
  if (isOutOfReach(error)) return <LeagueGone />;
  if (isPaused) {
    return <EtatV2 phrase={t('groupSettings.offlineText')} titre={t('groupSettings.offlineTitle')} type="horsLigne" />;
  }
  if (!isError) return <EtatV2 type="chargement" />;
  return (
    <EtatV2
      action={{ libelle: t('common.retry'), onPress: () => refetch() }}
      phrase={t('groupSettings.loadErrorText')}
      titre={t('groupSettings.loadErrorTitle')}
      type="erreur"
    />
  );
}
