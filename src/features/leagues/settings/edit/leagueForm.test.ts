import type { Group } from '#/features/leagues/group';
import { formOf, hasChanges, type LeagueForm, updateBody } from './leagueForm';

const LEAGUE: Group = { id: 'g1', name: 'Les Lions', maxMembers: 20, myRole: 'OWNER' };
const ALWAYS = { name: 'Les Lions', description: '', maxMembers: 20, chatWallpaper: 'default', requireApproval: false };

test.each<[string, Partial<Group>, Partial<LeagueForm>, object]>([
  ['nothing for what was never set, rights included', {}, {}, {}],
  ['trimmed texts', { description: 'Avant' }, { name: ' Tigres ', description: '  ' }, { name: 'Tigres' }],
  ['null for a removed emoji', { emoji: '🦁' }, { emoji: '' }, { emoji: null }],
  ['the bound that changed', { maxBetAmount: 500_000 }, { minBetAmount: 100_000 }, { minBetAmount: 100_000 }],
  ['null for a removed bound', { maxBetAmount: 500_000 }, { maxBetAmount: null }, { maxBetAmount: null }],
  [
    'no categories for another order',
    { allowedThematics: ['SPORT', 'CRYPTO'] },
    { thematics: ['CRYPTO', 'SPORT'] },
    {},
  ],
  [
    'an emptied older list with new categories',
    { allowedCategories: ['sport'] },
    { thematics: ['CRYPTO'] },
    { allowedThematics: ['CRYPTO'], allowedCategories: [] },
  ],
  ['the visibility that is set', { betVisibility: 'after_close' }, {}, { betVisibility: 'AFTER_CLOSE' }],
  ['no visibility in the place of an unknown one', { betVisibility: 'SEALED' }, {}, {}],
  ['the one right that changed', {}, { invitePolicy: 'OWNER' }, { invitePolicy: 'OWNER' }],
  ['no right once the league has another owner', { myRole: 'ADMIN' }, { invitePolicy: 'OWNER' }, {}],
])('a save sends %s', (_what, served, edits, sent) => {
  const league = { ...LEAGUE, ...served };
  expect(updateBody(league, formOf(league, edits))).toEqual({ ...ALWAYS, ...sent });
});

test.each<[Partial<LeagueForm>, boolean]>([
  [{ name: 'Les Lions ' }, false],
  [{ wallpaper: 'doodle', minBetAmount: null }, false],
  [{ wallpaper: 'dots' }, true],
  [{ leaderboardVisibility: 'HIDDEN' }, true],
])('%j is a change: %s', (edits, isChange) => {
  expect(hasChanges(LEAGUE, formOf(LEAGUE, edits))).toBe(isChange);
});
