import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { notify } from '../notifications/notify.ts';
import type { AchievementPlan, MissionPlan } from './plans.ts';
import type { Said } from './scale.ts';

const inBoth = ([fr, en]: Said) => ({ fr, en });

export const tellLevel = (world: World, { id }: Member, level: number) =>
  notify(world, id, {
    type: 'LEVEL_UP',
    title: inBoth([`Niveau ${level} atteint !`, `Level ${level} reached!`]),
    data: { level },
  });

export const tellAchievement = (world: World, { id, locale }: Member, plan: AchievementPlan) =>
  notify(world, id, {
    type: 'ACHIEVEMENT_UNLOCKED',
    title: inBoth(['Succès débloqué', 'Achievement unlocked']),
    message: inBoth(plan.name),
    data: {
      achievementId: plan.id,
      achievementName: plan.name[locale?.startsWith('en') ? 1 : 0],
      achievementIcon: plan.icon,
    },
  });

/** Only a member who is away is told: in the app, a banner would cover what they have just done. */
export function tellMission(world: World, { id }: Member, plan: MissionPlan) {
  if (world.channel.isOnline(id)) return;
  const title = inBoth(['Mission terminée', 'Mission finished']);
  notify(world, id, { type: 'MISSION_COMPLETED', title, message: inBoth(plan.title) });
}
