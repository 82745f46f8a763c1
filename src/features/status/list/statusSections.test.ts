import type { StatusTrayEntry } from '#/features/status/status';
import { i18n } from '#/i18n/i18n';
import { enLignes, sectionsDeStatuts, toutEstVu } from './statusSections';

const line = (id: string, unseenCount: number, muted = false) =>
  ({ author: { id }, unseenCount, muted }) as StatusTrayEntry;
const entries = [line('seen', 0), line('muted', 2, true), line('new', 1)];

test.each([
  [false, false, 'nonVus new vus seen mutes muted masques'],
  [true, false, 'nonVus new masques'],
  [true, true, 'nonVus new masques hidden'],
])('unseen only: %s, hidden ones open: %s', (nonVusSeulement, masquesOuverts, shown) => {
  const sections = sectionsDeStatuts(entries, [line('hidden', 1)], { nonVusSeulement, masquesOuverts }, i18n.t);
  expect(enLignes(sections).map(({ cle }) => cle)).toEqual(shown.split(' '));
});

test('what a muted author posts leaves nothing to see', () => {
  expect([[], entries.slice(0, 2), entries].map(toutEstVu)).toEqual([false, true, false]);
});
