import type { QueryClient } from '@tanstack/react-query';
import { aPlusDeDeuxIssues } from '#/core/outcomes';
import { toast } from '#/core/toast';
import { cachedEvent } from '#/features/chat/cards/cachedEvent';
import type { GroupEvent } from '#/features/leagues/activity';
import { asEvent, eventIdOf } from '#/features/leagues/page/leagueEvent';
import { i18n } from '#/i18n/i18n';

/** Else it says why not. A league's record may lack the outcomes, and would be offered as « A » and « B ». */
export function takesLeagueBets(client: QueryClient, event: GroupEvent) {
  const hasTwoSides = ![asEvent(event), cachedEvent(client, eventIdOf(event))].some(aPlusDeDeuxIssues);
  if (!hasTwoSides) toast.info(i18n.t('groups.betBinaryOnly'));
  return hasTwoSides;
}
