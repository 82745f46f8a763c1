import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { formatNombre } from '#/core/format/amounts';
import { CHIFFRE_MASQUE, chiffreAffiche } from '#/features/leagues/betVisibility';
import { CHOIX_LIGUE } from '#/features/leagues/figures';
import type { GroupMember } from '#/features/leagues/group';
import { RangeeMembre } from '#/features/leagues/page/members/RangeeMembre';
import { useScoresDevin } from '#/features/leagues/page/race/useScoresDevin';
import { GroupNote, RangeeRegle, RowSection } from '#/features/leagues/settings/RangeeRegle';

export const FIRST_MEMBERS = 4;

export function resumeDesParis({ stats }: GroupMember, word: string) {
  const [won, total] = [stats?.wonBets, stats?.totalBets].map(chiffreAffiche);
  return won === CHIFFRE_MASQUE && total === CHIFFRE_MASQUE ? CHIFFRE_MASQUE : `${won}/${total} ${word}`;
}

interface MembersSectionProps {
  members: readonly GroupMember[];
  onMemberAction: (member: GroupMember) => void;
  /** False where the league hides its ranking, which the figures of the others would give away. */
  scoresDesAutres?: boolean;
  moi: string | undefined;
}

export const MembersSection = memo(function MembersSection(props: MembersSectionProps) {
  const { members, onMemberAction, scoresDesAutres = true, moi } = props;
  const { t } = useTranslation();
  const [deplie, setDeplie] = useState(false);
  const shown = deplie ? members : members.slice(0, FIRST_MEMBERS);
  const withFigures = shown.map(({ userId }) => userId).filter((id) => scoresDesAutres || id === moi);
  const { scores } = useScoresDevin(CHOIX_LIGUE.classementAuScoreDevin ? withFigures : []);

  const detailOf = (member: GroupMember) => {
    if (!withFigures.includes(member.userId)) return undefined;
    if (!CHOIX_LIGUE.classementAuScoreDevin) return resumeDesParis(member, t('groups.bets').toLowerCase());
    const score = scores[member.userId];
    return score === undefined ? undefined : t('refonteV2.ligue.scoreDevinMembre', { score: formatNombre(score) });
  };

  if (shown.length === 0) return <GroupNote>{t('groups.noMembers')}</GroupNote>;
  return (
    <RowSection>
      {shown.map((member) => (
        <RangeeMembre
          cadre={false}
          detail={detailOf(member)}
          estMoi={member.userId === moi}
          key={member.userId}
          membre={member}
          onPress={onMemberAction}
        />
      ))}
      {members.length > FIRST_MEMBERS ? (
        <RangeeRegle
          deplie={deplie}
          icone="people-outline"
          onPress={() => setDeplie(!deplie)}
          testID="reglages-voir-membres"
          titre={t(deplie ? 'groups.seeLessMembers' : 'groups.seeAllMembers')}
        />
      ) : null}
    </RowSection>
  );
});
