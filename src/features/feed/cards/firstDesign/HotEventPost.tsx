import { useTranslation } from 'react-i18next';
import { formatShortTimeAgo } from '#/core/format/ages';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { getCategoryIcon, getEventDisplayMeta } from '#/features/events/categories';
import { toNum } from '#/features/events/eventOutcomes';
import type { EntreesDeCarte } from '#/features/feed/cards/cardProps';
import { issuesDuFil, participantsDuFil } from '#/features/feed/cards/model/issuesDuFil';
import { Icon } from '#/ui/icon/Icon';
import { AvatarZebrolan, EnTetePublication } from './EnTetePublication';
import { FirstDesignFrame } from './FirstDesignFrame';
import { PieceJointeEvenement } from './PieceJointeEvenement';

export function HotEventPost(entrees: EntreesDeCarte) {
  const { post, openMenu, onEventPress } = entrees;
  const { event } = post;
  const { t } = useTranslation();
  const { texte } = useRefonte();
  if (!event) return null;
  const { key, label } = getEventDisplayMeta(event, t);
  return (
    <FirstDesignFrame {...entrees} testID="publication-evenement">
      <EnTetePublication
        avatar={<AvatarZebrolan />}
        badge={<Icon color={texte} name="checkmark-circle" size={16} weight="fill" />}
        categorie={{ icone: getCategoryIcon(key), libelle: label }}
        nom={t('refonte.fil.zebrolan')}
        onMenu={openMenu}
        quand={formatShortTimeAgo(post.createdAt, t)}
      />
      <PieceJointeEvenement
        finIso={event.closesAt}
        imageUrl={event.imageUrl}
        issues={issuesDuFil(event)}
        nombreIssues={event.outcomeCount}
        onPress={onEventPress}
        onPronostiquer={event.status === 'OPEN' ? onEventPress : undefined}
        participants={participantsDuFil(event)}
        titre={event.title}
        volumeCentimes={toNum(event.stats?.totalAmount)}
      />
    </FirstDesignFrame>
  );
}
