import type { Event } from '#/features/events/event';
import { i18n } from '#/i18n/i18n';
import { diacritics } from './diacritics';
import { normaliserRecherche } from './normaliserRecherche';
import {
  iconeDeCategorie,
  iconeDePuce,
  pickerChipLabel,
  resolvePickerCategoryKey,
  sousTitreDeChoix,
} from './pickerCategories';

const event = (fields: Partial<Event> = {}): Event => ({ id: 'e', title: 'Finale', ...fields });

test('the shipped marks are those of Unicode', () => {
  const different: number[] = [];
  for (let code = 0; code < 0x110000; code++) {
    if (code >= 0xd800 && code < 0xe000) continue;
    const character = String.fromCodePoint(code);
    if (/\p{Diacritic}/u.test(character) !== (character.replace(diacritics, '') === '')) different.push(code);
  }
  expect(different).toEqual([]);
});

test.each([
  ['équipe', 'ÉQUIPE DU JOUR', true],
  ['  foot ', 'Football', true],
  ['du  jour', 'Equipe du jour', false],
  ['coeur', 'Cœur', false],
  ['^ `', 'Finale', true],
])('%p finds %p: %p', (typed, title, found) => {
  expect(normaliserRecherche(title).includes(normaliserRecherche(typed))).toBe(found);
});

test.each<[Partial<Event>, string, string, string]>([
  [{ category: 'Sport', thematic: 'OTHER' }, 'sport', 'Sport', 'trophy-outline'],
  [{ category: 'société' }, 'société', 'Société', 'earth-outline'],
  [{ category: 'cuisine' }, 'autre', 'Autre', 'help-circle-outline'],
  [{ thematic: 'BUSINESS' }, 'business', 'Business', 'help-circle-outline'],
])('%p is found under %p', (fields, key, label, icon) => {
  const one = event(fields);
  expect(resolvePickerCategoryKey(one)).toBe(key);
  expect([pickerChipLabel(key, i18n.t), iconeDeCategorie(one)]).toEqual([label, icon]);
});

test('a row says what is known; a chip has an icon', () => {
  expect(sousTitreDeChoix(event(), i18n.t)).toBe('Événement');
  expect(sousTitreDeChoix(event({ thematic: 'SPORT', totalBets: 3 }), i18n.t, 'Tu en es')).toBe(
    'Sport · 3 paris · Tu en es',
  );
  expect(['business', 'société', 'x'].map(iconeDePuce)).toEqual(['briefcase', 'earth-outline', 'help-circle-outline']);
});
