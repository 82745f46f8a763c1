import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { nouvelleSession } from '#/core/session/generation';
import { adressesDuRepertoire, adresseValide, empreinteDesAdresses } from './addresses';
import { comparerRepertoire } from './comparerRepertoire';
import { chiffresDuNumero, contactsInvitables, filtrerContacts, lienSms } from './invitableContacts';

const CONTACTS = contactsInvitables([
  { id: 'z', name: 'Zoé', phoneNumbers: [{ number: '+12345' }, { number: ' 06 12 34 56 78 ', label: 'Mobile ' }] },
  {
    firstName: ' Élise',
    lastName: 'Roy',
    phoneNumbers: [{ number: '0612345678' }, { digits: '+33699', label: 'home' }],
  },
  {
    firstName: ' Élise',
    lastName: 'Roy',
    phoneNumbers: [{ number: '+336990', label: 'Pager' }, { number: '00336990' }],
  },
  { name: 'Pizza', contactType: 'company', phoneNumbers: [{ number: '0100000000' }] },
  { phoneNumbers: [{ number: '07 77 77' }] },
]);

test('each number of a person can be invited once, in the order of the names', () => {
  expect(CONTACTS).toEqual([
    { cle: '4:0', fiche: '4', nom: '07 77 77', numero: '07 77 77' },
    { cle: '2:0', fiche: '2', nom: 'Élise Roy', numero: '+336990' },
    { cle: '2:1', fiche: '2', nom: 'Élise Roy', numero: '00336990' },
    { cle: 'z:1', fiche: 'z', nom: 'Zoé', numero: '06 12 34 56 78', genre: 'mobile' },
  ]);
});

test.each([
  [' zoe ', ['z:1']],
  ['12', []],
  ['12 3', ['z:1']],
  ['77', ['4:0']],
])('searching "%s"', (query, found) => expect(filtrerContacts(CONTACTS, query).map(({ cle }) => cle)).toEqual(found));

test('nothing but digits of a number goes into the link to the messaging app', () => {
  expect(chiffresDuNumero('0+1+2')).toBe('012');
  expect(lienSms('(+1) 2?body=3', 'a&b é', 'android')).toBe('sms:+123?body=a%26b%20%C3%A9');
  expect(lienSms('123', 'a', 'ios')).toBe('sms:123&body=a');
});

test.each([
  ["o'neil+x@mail.exemple.fr", true],
  ['a@b.xn--p1ai', true],
  [`${'a'.repeat(64)}@b.fr`, true],
  [`${'a'.repeat(65)}@b.fr`, false],
  ...['a@b', 'a@b.f', 'a..b@c.fr', 'a@-b.fr', 'a@b.12', '@b.fr', 'a@b@c.fr', 'A@b.fr'].map((one) => [one, false]),
] as [string, boolean][])('the address %s', (address, isValid) => expect(adresseValide(address)).toBe(isValid));

test('fingerprints', () => expect([[], ['abc']].map(empreinteDesAdresses)).toEqual(['0:45h', '1:ykdfxx']));

const bookOf = (size: number) => Array.from({ length: size }, (_, n) => ({ emails: [{ email: ` A${n}@b.fr` }] }));

test('a full list takes no new address, but still learns who holds a known one', () => {
  const late = { id: 'late', name: 'Awa', emails: [{ email: 'new@b.fr' }, { email: 'a0@b.fr' }] };
  const { adresses, fichesParAdresse, nomParFiche } = adressesDuRepertoire([...bookOf(2000), late]);
  expect(adresses).toHaveLength(2000);
  expect(fichesParAdresse.get('a0@b.fr')).toEqual(['0', 'late']);
  expect([...nomParFiche]).toEqual([['late', 'Awa']]);
});

describe('the comparison', () => {
  const found = (index: number, id: string) => ({ body: { matches: [{ index, user: { id, username: id } }] } });
  let sizes: number[];
  const compare = (answers: GivenAnswer[], meanwhile = () => {}) => {
    sizes = [];
    answerRequests(({ data }) => {
      meanwhile();
      return answers[sizes.push(JSON.parse(data).emails.length) - 1] ?? answers.at(-1) ?? {};
    });
    return comparerRepertoire(adressesDuRepertoire(bookOf(1200)));
  };
  beforeAll(() => jest.spyOn(console, 'log').mockImplementation());

  test('goes in batches, and lists a member once with all their entries', async () => {
    const { inscrits } = await compare([found(3, 'awa'), found(1, 'awa'), found(200, 'outside')]);
    expect(sizes).toEqual([500, 500, 200]);
    expect(inscrits).toMatchObject([{ user: { id: 'awa' }, fiches: ['3', '501'] }]);
  });

  test('keeps what it has found when the quota is reached', async () => {
    const result = await compare([found(3, 'awa'), { status: 429 }]);
    expect(result).toMatchObject({ inscrits: [{ user: { id: 'awa' } }], quotaAtteint: true });
    expect(sizes).not.toContain(200);
  }, 15_000);

  test('takes a 404 for a missing service only until somebody is found', async () => {
    expect(await compare([{ status: 404 }])).toEqual({ inscrits: [], quotaAtteint: false, indisponible: true });
    await expect(compare([found(3, 'awa'), { status: 404 }])).rejects.toBeDefined();
  });

  test('sends nothing more after a sign-out', async () => {
    await compare([found(3, 'awa')], nouvelleSession);
    expect(sizes).toEqual([500]);
  });
});
