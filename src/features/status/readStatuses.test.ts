import { i18n } from '#/i18n/i18n';
import { mesures, titreDuSouvenir } from './archive/souvenirs';
import { readMemory, readStatus, readTrayLine } from './readStatuses';
import { apercuDeLInstantane, apercuDuStatut } from './statusPreviews';

const NO_TEXT = { content: 7, caption: 7, title: {}, thumbUrl: {}, imageUrl: {} };

test('a status of which the texts are broken is drawn without them', () => {
  const status = readStatus({ id: 's', type: 'POST_SHARE', ...NO_TEXT, event: { id: 'e' }, feedPost: NO_TEXT });
  const { latestPreview } = readTrayLine({ author: { id: 'a' }, latestPreview: { type: 'POST_SHARE', ...NO_TEXT } });
  const drawn = { genre: 'fond', texte: null, glyphe: 'chatbubble' };
  expect(apercuDuStatut(status)).toMatchObject(drawn);
  expect(latestPreview && apercuDeLInstantane(latestPreview)).toMatchObject(drawn);
});

test.each([
  [{ byOutcome: [null, {}, { votes: 3 }] }, '3 votes'],
  [{ byOutcome: 'x', votesA: {}, votesB: 2 }, '2 votes'],
])('a memory of which %j is served still counts %s', (votes, told) => {
  const memory = readMemory({ id: 's', type: 'POLL', ...NO_TEXT, viewCount: {}, ...votes });
  expect([titreDuSouvenir(memory, i18n.t), ...mesures(memory, i18n.t)]).toEqual([
    'Sondage',
    '0 vue',
    '0 réaction',
    told,
  ]);
});
