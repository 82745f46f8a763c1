import type { IssueAffichee } from '#/features/events/model/outcomesShown';
import { i18n } from '#/i18n/i18n';
import { campsCourts, issueEnTete, issuesMontrees, lectureDuCamp } from './shownOutcomes';
import { voileDeLaUne } from './voileDeLaUne';

const issue = (libelle: string, part: number | null = null): IssueAffichee => ({
  code: libelle,
  libelle,
  part,
  iconUrl: null,
});

test.each<[string, IssueAffichee[], number | undefined, boolean]>([
  ['two short sides', [issue('Oui'), issue('Non')], undefined, true],
  ['ten characters after trimming', [issue(' 0123456789 '), issue('Non')], 2, true],
  ['eleven', [issue('0123456789A'), issue('Non')], undefined, false],
  ['an emoji counts once', [issue('012345678🏆'), issue('Non')], undefined, true],
  ['two out of three', [issue('Oui'), issue('Non')], 3, false],
  ['one', [issue('Oui')], undefined, false],
])('side by side: %s', (_case, issues, total, expected) => {
  expect(campsCourts(issues, total)).toBe(expected);
});

test('the largest shares are shown, equals in their order, the unknown last', () => {
  const shown = (...parts: (number | null)[]) =>
    issuesMontrees(parts.map((part, place) => issue(String(place), part))).map(({ code }) => code);
  expect(shown(10, 40, null, 40)).toEqual(['1', '3']);
  expect(shown(null, null, null)).toEqual(['0', '1']);
  expect(shown(10, 90)).toEqual(['0', '1']);
  expect(issueEnTete([issue('a', 0), issue('b', 50), issue('c', 50)])).toMatchObject({ part: 50, rang: 1 });
  expect(issueEnTete([issue('a')])).toBeNull();
});

test('an outcome for the ear: its share, or that nobody has bet', () => {
  expect(lectureDuCamp(issue('Oui', 0), i18n.t, true)).toBe('Parier sur Oui, 0\u202f%, Toi');
  expect(lectureDuCamp(issue('Non'), i18n.t)).toBe('Parier sur Non, Aucun pari');
});

test('the veil darkens downwards in the photo’s hue, never in violet', () => {
  const opacities = (renforce: boolean) =>
    voileDeLaUne(120, renforce).couleurs.map((colour) => Number(/([\d.]+)\)$/.exec(colour)?.[1]));
  expect(opacities(false)).toEqual([0, 0.011, 0.035, 0.07, 0.114, 0.166, 0.227, 0.294, 0.37, 0.451, 0.54]);
  expect(opacities(true)).toEqual([0, 0.088, 0.176, 0.264, 0.352, 0.44, 0.528, 0.616, 0.704, 0.792, 0.88]);
  expect(voileDeLaUne(300, false).encre).toBe(voileDeLaUne(335, false).encre);
  expect(voileDeLaUne(Number.NaN, false).encre).toBe(voileDeLaUne(null, true).encre);
});
