import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { GroupInvitation } from '#/features/leagues/invitations';
import { LeagueIdentity } from '#/features/leagues/invitations/LeagueIdentity';
import { ageEnJours } from '#/features/leagues/leagueRules';
import { cardStyles } from '#/features/leagues/page/kit/cardStyles';
import { joinParts } from '#/features/leagues/page/kit/wordings';
import { BoutonV2 } from '#/ui/button/BoutonV2';

interface Props {
  invitation: GroupInvitation;
  maintenant: number;
  /** The answer to this invitation that is on its way. */
  enCours: 'accepter' | 'refuser' | undefined;
  /** An answer is on its way, from any card. */
  occupe: boolean;
  onRepondre: (invitation: GroupInvitation, accept: boolean) => void;
}

const ANSWERS = [
  { name: 'refuser', accept: false, label: 'groups.declineButton', variante: 'neutre' },
  { name: 'accepter', accept: true, label: 'groups.acceptButton', variante: 'encre' },
] as const;

function ageText(createdAt: string, now: number, t: TFunction) {
  const count = ageEnJours(createdAt, now);
  if (count === null) return null;
  return count === 0 ? t('groups.invitationToday') : t('groups.invitationAge', { count });
}

export const CarteInvitation = memo(function CarteInvitation(props: Props) {
  const { invitation, maintenant, enCours, occupe, onRepondre } = props;
  const { id, group, invitedBy, createdAt } = invitation;
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  const lead = joinParts(' · ', t('groups.invitedBy', { name: invitedBy.username }), ageText(createdAt, maintenant, t));
  return (
    <View style={[cardStyles.card, { backgroundColor: carte }]} testID={`invitation-${id}`}>
      <LeagueIdentity lead={lead} league={group} testID={`invitation-identite-${id}`} />
      <View style={cardStyles.buttons}>
        {ANSWERS.map(({ name, accept, label, variante }) => (
          <BoutonV2
            accessibilityLabel={`${t(label)}, ${group.name}`}
            chargement={enCours === name}
            desactive={occupe}
            key={name}
            libelle={t(label)}
            onPress={() => onRepondre(invitation, accept)}
            part={1}
            serre
            taille="grand"
            testID={`invitation-${name}-${id}`}
            variante={variante}
          />
        ))}
      </View>
    </View>
  );
});
