import { isRow } from '#/core/api/servedRows';
import type { Profile } from './profileRecords';

const TEXTS = ['avatarUrl', 'coverUrl', 'bio'];
const LISTS = ['achievements', 'unlockedAchievements', 'lockedAchievements'];

const isText = (value: unknown) => typeof value === 'string';
const isList = (value: unknown) => Array.isArray(value) && value.every(isRow);

/** Whether an answer can be drawn as a profile. All but the name may be absent. */
export const isProfile = (body: unknown): body is Profile =>
  isRow(body) &&
  isText(body.username) &&
  TEXTS.every((field) => isText(body[field] ?? '')) &&
  LISTS.every((field) => isList(body[field] ?? []));
