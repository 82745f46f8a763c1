import type { StatusArchiveItem } from '#/features/status/status';
import { i18n } from '#/i18n/i18n';
import { mesures, titreDuSouvenir } from './souvenirs';

const memory = (fields: object) => ({ type: 'POLL', viewCount: 1, reactionCount: 2, ...fields }) as StatusArchiveItem;

test.each([
  [{ content: ' On y croit ', event: { title: 'La finale' } }, 'On y croit'],
  [{ content: ' ', event: { title: 'La finale' } }, 'La finale'],
  [{ type: 'WALLBET_SHARE' }, 'Klash partagé'],
  [{ type: 'HOLOGRAM' }, 'Statut'],
])('%j is called "%s"', (fields, title) => expect(titreDuSouvenir(memory(fields), i18n.t)).toBe(title));

test.each([
  [{ byOutcome: [{ votes: 3 }, { votes: 9 }], votesA: 1 }, '1 vue, 2 réactions, 12 votes'],
  [{ byOutcome: [], votesA: 2 }, '1 vue, 2 réactions, 2 votes'],
  [{ type: 'TEXT' }, '1 vue, 2 réactions'],
])('%j counts %s', (fields, counts) => expect(mesures(memory(fields), i18n.t).join(', ')).toBe(counts));
