import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { useH2HStats } from './h2hQueries';

/** The score against a friend, as the door to their head-to-head. The row is there before the score is. */
export function HeadToHeadSummary({ friendId, friendUsername }: { friendId: string; friendUsername: string }) {
  const { t } = useTranslation();
  const open = useDoor('H2HScreen');
  const stats = useH2HStats(friendId).data;
  const score = stats?.totalDuels ? { toi: stats.yourWins, lui: stats.theirWins } : undefined;
  return (
    <GroupeRangees>
      <Rangee
        icone="sword"
        libelle={t('h2h.summary')}
        onPress={() => open({ friendId, friendUsername })}
        testID="infos-conv-face-a-face"
        valeur={score && `${score.toi} – ${score.lui}`}
        valeurLue={score && t('refonteV2.infosConv.scoreA11y', { ...score, username: friendUsername })}
      />
    </GroupeRangees>
  );
}
