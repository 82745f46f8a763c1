import { i18n } from '#/i18n/i18n';
import { libelleDIssue } from './libelleDIssue';

test.each([
  ['A', { A: 'Lyon' }, 'Oui', undefined, 'Lyon'],
  ['A', {}, 'Oui', 'Autre', 'Oui'],
  ['B', {}, 'Oui', undefined, 'Issue B'],
  ['B', {}, 'Oui', 'Autre', 'Autre'],
  ['C', {}, 'Oui', undefined, 'C'],
])('the side %s is called by what is known of it', (code, labels, labelA, fallback, expected) => {
  expect(libelleDIssue(code, labels, labelA, undefined, i18n.t, fallback)).toBe(expected);
});
