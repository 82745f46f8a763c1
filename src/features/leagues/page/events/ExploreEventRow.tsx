import { useTranslation } from 'react-i18next';
import { formatCountdown } from '#/core/format/deadlines';
import { cloudinaryPresets } from '#/design/images/cdn';
import { libelleDeCategorie } from '#/features/events/pickers/pickerCategories';
import { RangeeChoixEvenement } from '#/features/events/pickers/RangeeChoixEvenement';
import type { GroupEvent } from '#/features/leagues/activity';
import { joinParts } from '#/features/leagues/page/kit/wordings';
import { asEvent } from '#/features/leagues/page/leagueEvent';

export const RETRAIT_ONGLET_LIGUE = 14;

export function ExploreEventRow({ event, onPress }: { event: GroupEvent; onPress: (event: GroupEvent) => void }) {
  const { t } = useTranslation();
  const whole = asEvent(event);
  const bets = t('groups.groupBetsCountLabel', { count: event.groupStats?.totalBets ?? 0 });
  const timeLeft = event.closesAt && formatCountdown(event.closesAt);
  return (
    <RangeeChoixEvenement
      evenement={whole}
      onChoisir={() => onPress(event)}
      retrait={RETRAIT_ONGLET_LIGUE}
      sousTitre={joinParts(' · ', libelleDeCategorie(whole, '', t), bets, timeLeft)}
      testID="ligue-evenement-rangee"
      vignette={event.imageUrl && cloudinaryPresets.eventBubble(event.imageUrl)}
    />
  );
}
