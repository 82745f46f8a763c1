import { normalizeChallenge } from '#/features/social/challenges/challenge';
import { i18n } from '#/i18n/i18n';
import { desaccords } from './disagreements/desaccords';
import { normalizeFriend } from './friend';
import { type FriendsTab, listItems, sectionsAmis } from './list/listItems';

/** 'awa A' is a challenge from awa, who takes side A. */
function challenge(line: string, change = {}) {
  const [username, issue, eventId = 'final'] = line.split(' ');
  const event = { id: eventId, status: 'open' };
  const from = { fromUserId: username, fromUser: { username } };
  return normalizeChallenge({ ...from, status: 'PENDING', toUserId: 'me', issue, event, ...change });
}

test.each([
  [['awa A', 'zoe B', 'malo A', 'awa A'], ['final: awa,malo against zoe, 4']],
  [['awa A', 'awa B', 'malo A'], []],
  [['awa A', 'awa B', 'malo A', 'zoe B', 'noe C'], ['final: malo against zoe, 2']],
  [
    ['awa A', 'zoe B', 'awa B semi', 'zoe A semi', 'malo A semi'],
    ['semi: zoe,malo against awa, 3', 'final: awa against zoe, 2'],
  ],
])('the challenges %j disagree as %j', (lines, expected) => {
  const received = lines.map((line) => challenge(line));
  const found = desaccords(received, 'me', 0).map(
    ({ evenement, campA, campB, defis }) =>
      `${evenement.id}: ${campA.map(({ pseudo }) => pseudo)} against ${campB.map(({ pseudo }) => pseudo)}, ${defis}`,
  );
  expect(found).toEqual(expected);
});

test.each([{ status: 'ACCEPTED' }, { toUserId: 'malo' }, { expiresAt: 'soon' }])(
  'a challenge with %j makes no disagreement',
  (change) => {
    expect(desaccords([challenge('awa A'), challenge('zoe B', change)], 'me', 1)).toEqual([]);
  },
);

/** A capital is online, a small letter offline (g was seen lately), a figure doesn't say. */
const friendOf = (id: string) =>
  normalizeFriend({
    id,
    username: id,
    isOnline: /\d/.test(id) ? undefined : id === id.toUpperCase(),
    lastSeen: id === 'g' ? '2026-01-01T00:00:00Z' : null,
  });

test.each<[string, FriendsTab, boolean, string]>([
  ['fZedYcbag', 'tous', false, '[2 en ligne >] Z Y [7 hors ligne] g a b c d +2'],
  ['fZedcba', 'tous', true, '[1 en ligne >] Z [6 hors ligne] a b c d e f'],
  ['fedcba', 'tous', false, '[6 hors ligne >] a b c d e f'],
  ['aZ', 'enLigne', false, '[1 en ligne >] Z'],
  ['1Z', 'tous', false, '[2 amis >] 1 Z'],
  ['1Z', 'enLigne', false, ''],
])('the friends %s, under %s (all revealed: %s)', (letters, actif, showsAllOffline, expected) => {
  const friends = [...letters].map(friendOf);
  const sources = { actif, friends, sections: sectionsAmis(friends), requests: [], showsAllOffline };
  const drawn = listItems(sources, i18n.getFixedT('fr')).map((item) => {
    if (item.type === 'titre') return `[${item.gauche}${item.droite ? ' >' : ''}]`;
    return item.type === 'ami' ? item.ami.id : item.type === 'plus' && `+${item.reste}`;
  });
  expect(drawn.join(' ')).toBe(expected);
});
