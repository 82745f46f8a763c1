/*
 * Joins the social routes into one feature. Routes written in this folder become part of it only
 * once their builder stands in the list.
 */
import type { Feature } from '../base/feature.ts';
import { activityRoutes } from './activityRoutes.ts';
import { contactRoutes } from './contactRoutes.ts';
import { discoveryRoutes } from './discoveryRoutes.ts';
import { memberSearchRoutes } from './memberSearchRoutes.ts';
import { moderationRoutes } from './moderationRoutes.ts';
import { socialRoutes } from './socialRoutes.ts';

export const socialFeature: Feature = {
  routes: [moderationRoutes, socialRoutes, discoveryRoutes, activityRoutes, memberSearchRoutes, contactRoutes],
};
