import type { Feature } from '../base/feature.ts';
import { activityRoutes } from './activityRoutes.ts';
import { chatRoutes } from './chatRoutes.ts';
import { invitationRoutes } from './invitationRoutes.ts';
import { pushResults } from './leagueBets.ts';
import { leagueLife } from './leagueLife.ts';
import { leagueRoutes } from './leagueRoutes.ts';
import { memberRoutes } from './memberRoutes.ts';

export const leaguesFeature: Feature = {
  routes: [invitationRoutes, leagueRoutes, memberRoutes, activityRoutes, chatRoutes],
  pushes: pushResults,
  life: leagueLife,
};
