import { AxiosError, type AxiosResponse } from 'axios';
import { OfflineError } from '#/core/network/useOfflineMutation';
import { purgerEtatsDeSession } from '#/core/session/purge';
import type { BetPlacementResult } from '#/features/betting/betsApi';
import { i18n } from '#/i18n/i18n';
import { createPlacement, type PortsDuPlacement, type Tentative } from './placeBet';
import type { ResultatDuPari } from './placementResult';
import { createEnvoiUnique } from './singleFlight';

type Answer = BetPlacementResult | Error;

const MATCHED: BetPlacementResult = { betId: 'b1', totalMatched: 100_000 };
const QUEUED: BetPlacementResult = { betId: 'b1', totalMatched: 0, totalPool: 0, totalQueued: 100_000 };
const refused = (status: number, data: object = {}) =>
  new AxiosError('Request failed', 'ERR_BAD_REQUEST', undefined, null, { status, data } as AxiosResponse);

/** A sheet with its world: what it is answered is given, what it does is written down. */
function open(answers: Record<'first' | 'second', Answer> | { first: Answer }, { online = true, groupId = '' } = {}) {
  const done: string[] = [];
  const shown: ResultatDuPari[] = [];
  const keys: string[] = [];
  const sheet = { isOpen: true };
  let finish = () => {};
  const end = new Promise<void>((resolve) => {
    finish = resolve;
  });
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      void done.push([name, ...values.filter((value) => typeof value === 'string')].join(' '));
  const answer = async (given: Answer | undefined) => {
    if (!given || given instanceof Error) throw given ?? new Error('No answer was planned');
    return given;
  };
  const ports: PortsDuPlacement = {
    t: i18n.t,
    estJoignable: async () => online,
    envoyer: (_body, key) => {
      keys.push(key);
      return answer(answers.first);
    },
    renvoyer: (_body, key) => {
      keys.push(key);
      setTimeout(finish);
      return answer('second' in answers ? answers.second : undefined);
    },
    envoyerDefi: async ({ toUserId }) => note('challenge')(toUserId),
    vibrer: note('haptic'),
    avertir: note('toast'),
    inscrire: note('listed'),
    retenirIssue: note('held'),
    rafraichirApresPari: note('bets'),
    rafraichirEvenement: note('event'),
    rafraichirMesParisSur: note('mine'),
    rafraichirSolde: async () => note('balance')(),
  };
  const vue = {
    peutMontrer: () => sheet.isOpen,
    commencer: () => {},
    montrer: (resultat: ResultatDuPari) => void shown.push(resultat),
    revenirAuChoix: (floor: number | null) => void done.push(`back ${floor}`),
    plancher: () => 100_000,
    groupId,
    onBetPlaced: note('told'),
    onClose: note('closed'),
  };
  const envoi = createEnvoiUnique();
  const placement = createPlacement();
  const place = (fields: Partial<Tentative> = {}) =>
    envoi.executer((key) =>
      placement.placer({ eventId: 'e1', issue: 'A', amount: 100_000, pool: 'auto', ...fields }, key, ports, vue),
    );
  return { place, envoi, done, shown, keys, sheet, ports, end };
}

const raisonOf = (result: ResultatDuPari | undefined) => (result?.type === 'refus' ? result.raison : result?.type);

test('a matched bet is shown, told and listed; two taps send one request', async () => {
  const { place, done, shown, keys, envoi } = open({ first: MATCHED });
  envoi.ouvrirIntention();
  await Promise.all([place(), place()]);
  expect(keys).toHaveLength(1);
  expect(shown).toMatchObject([{ type: 'apparie', pris: 100_000 }]);
  expect(done).toEqual(['haptic pariConfirme', 'told A', 'listed', 'bets e1', 'balance', 'held']);
  await place();
  expect(new Set(keys).size).toBe(2);
});

test.each<[string, Answer, string, string]>([
  ['offline by the guard', new OfflineError(), 'horsLigne', ''],
  ['the pool forms', refused(409, { error: 'betting_locked_pool_phase_active' }), 'parisFermesPartage', 'event e1'],
  [
    'the pool is about to',
    Object.assign(new Error(), { code: 'betting_locked_pool_phase_imminent' }),
    'parisFermes',
    'event e1',
  ],
  [
    'the other side is held',
    refused(400, { message: "Tu as déjà un pari actif sur l'issue opposée" }),
    'autreIssue',
    'mine e1',
  ],
  ['no money', refused(409, { error: 'insufficient_balance' }), 'solde', ''],
])('refused: %s', async (_case, failure, raison, refresh) => {
  const { place, done, shown, keys } = open({ first: failure });
  await place();
  expect(shown.map(raisonOf)).toEqual([raison]);
  expect(done.filter((step) => step !== 'haptic refus').join()).toBe(refresh);
  expect(keys).toHaveLength(1);
});

test('what a refusal says comes along', async () => {
  const day = '2026-05-01T10:00:00.000Z';
  const paused = open({ first: refused(403, { error: 'account_paused', excludedUntil: day, message: 'Non' }) });
  const league = open({ first: refused(400, { error: 'group_bet_amount_below_min', message: 'Mise de 5 000 ZUV' }) });
  await Promise.all([paused.place(), league.place()]);
  expect([paused.shown[0], league.shown[0]]).toEqual([
    { type: 'refus', raison: 'pause', texte: undefined, jusquau: day },
    { type: 'refus', raison: 'ligueMise', texte: 'Mise de 5 000 ZUV', jusquau: undefined },
  ]);
});

test('offline by the probe: nothing is sent', async () => {
  const { place, shown, keys } = open({ first: MATCHED }, { online: false });
  await place();
  expect([shown.map(raisonOf), keys]).toEqual([['horsLigne'], []]);
});

describe('an answer that is lost', () => {
  test.each<[string, Answer, string[]]>([
    ['then found', QUEUED, ['verification', 'enAttente']],
    ['then a refusal', refused(409, { error: 'insufficient_balance' }), ['verification', 'solde']],
    ['lost again', refused(503), ['verification']],
  ])('%s: the same key goes out once more', async (_case, second, results) => {
    const { place, shown, keys, end, done, envoi } = open({ first: refused(502), second });
    await place();
    expect(envoi.enCours.read()).toBe(false);
    await end;
    expect(shown.map(raisonOf)).toEqual(results);
    expect([keys.length, new Set(keys).size]).toEqual([2, 1]);
    expect(done.filter((step) => step === 'bets e1')).toHaveLength(2);
    expect(done.filter((step) => step === 'haptic pariConfirme')).toHaveLength(1);
  });

  test('never goes out under the next member', async () => {
    const { place, keys, done, ports } = open({ first: refused(502), second: MATCHED });
    const { envoyer } = ports;
    ports.envoyer = (body, key) => {
      purgerEtatsDeSession();
      return envoyer(body, key);
    };
    await place();
    await new Promise(setImmediate);
    expect([keys.length, done]).toEqual([1, []]);

    const early = open({ first: MATCHED });
    early.ports.estJoignable = async () => {
      purgerEtatsDeSession();
      return true;
    };
    await early.place();
    expect(early.keys).toEqual([]);
  });

  test('once the sheet shows another bet, its answer still refreshes and tells, and shows nothing', async () => {
    const { place, shown, done, end, ports } = open({ first: refused(502), second: { ...MATCHED, betId: 'late' } });
    const { renvoyer } = ports;
    ports.renvoyer = async (body, key) => {
      await new Promise(setImmediate);
      ports.envoyer = async () => QUEUED;
      await place({ issue: 'B' });
      return renvoyer(body, key);
    };
    await place();
    await end;
    expect(shown.map(raisonOf)).toEqual(['verification', 'enAttente']);
    expect(done.filter((step) => step.startsWith('told'))).toEqual(['told B', 'told A']);
  });
});

test('a stake that is too small leads back to it; a closed sheet gets a message', async () => {
  const small = refused(400, { message: 'Mise minimum', minAmount: 500_000 });
  const { place, done, shown, sheet } = open({ first: small });
  await place();
  expect([done, shown]).toEqual([['haptic refus', 'back 500000'], []]);
  sheet.isOpen = false;
  await place();
  expect(done.at(-1)).toBe(`toast ${i18n.t('refonte.pari.miseMinimumErreur', { montant: '5\u202F000 ZUV' })}`);
});

test('a refusal that comes once the sheet is closed is told all the same', async () => {
  const { place, done, shown, sheet, end, ports } = open({ first: refused(502), second: refused(409) });
  const { renvoyer } = ports;
  ports.renvoyer = (body, key) => {
    sheet.isOpen = false;
    return renvoyer(body, key);
  };
  await place();
  await end;
  expect(shown.map(raisonOf)).toEqual(['verification']);
  expect(done).toContain(`toast ${i18n.t('refonte.pari.refusTardif')}`);
});

test('only the league that opened the sheet is told', async () => {
  const { place, done } = open({ first: MATCHED }, { groupId: 'g1' });
  await place({ groupId: 'g2' });
  expect(done).not.toContain('told A');
  await place({ groupId: 'g1' });
  expect(done).toContain('told A');
});

test('a challenge goes to one member, on two-sided events alone', async () => {
  const { place, done, keys } = open({ first: MATCHED });
  await place({ defi: { toUserId: 'awa' } });
  await place({ defi: { toUserId: 'awa' }, issue: 'O3' });
  expect(done).toEqual([
    'challenge awa',
    'told A',
    'closed',
    'haptic refus',
    `toast ${i18n.t('challenge.binaryOnly')}`,
  ]);
  expect(keys).toEqual([]);
});
