import { ApiRequestError } from '#/core/api/apiErrors';
import { OfflineError } from '#/core/network/useOfflineMutation';
import { purgerEtatsDeSession } from '#/core/session/purge';
import type { BetCancelPreview } from '#/features/betting/betsApi';
import { i18n } from '#/i18n/i18n';
import { prochainPalier, tauxDuProchainPalier, ventilationAnnulation } from './cancelBreakdown';
import { annulerPari } from './cancelPlacedBet';
import { lireRefusAnnulation } from './cancelRefusal';

const preview: BetCancelPreview = {
  canCancel: true,
  penaltyBase: 100_000,
  penaltyAmount: 10_000,
  unmatchedRefund: 50_000,
  refundAmount: 140_000,
};

test('a breakdown is shown only when it adds up', () => {
  expect(ventilationAnnulation(preview)).toEqual({
    nature: 'pool',
    assiette: 100_000,
    penalite: 10_000,
    nonApparie: 50_000,
    remboursement: 140_000,
  });
  expect(ventilationAnnulation({ ...preview, matchedAmount: 1 })?.nature).toBe('apparie');
  const wrong = [{ refundAmount: 139_999 }, { canCancel: false }, { penaltyBase: undefined }, { penaltyAmount: -1 }];
  for (const fields of wrong) expect(ventilationAnnulation({ ...preview, ...fields })).toBeNull();
});

test('the next tier counts while it is still to come', () => {
  const next = { ...preview, nextTierAt: new Date(1000).toISOString(), nextTierRate: 0.2 };
  expect([prochainPalier(next, 999)?.getTime(), tauxDuProchainPalier(next, 999)]).toEqual([1000, 0.2]);
  expect([prochainPalier(next, 1000), tauxDuProchainPalier(next, 1000)]).toEqual([null, null]);
  expect(tauxDuProchainPalier({ ...next, nextTierRate: 2 }, 0)).toBeNull();
});

const refusal = (status: number | undefined, code?: string, message = 'Non') =>
  new ApiRequestError(message, { status, code });

test.each<[string, unknown, string, boolean]>([
  ['offline', new OfflineError(), i18n.t('bets.cancelOffline'), false],
  ['no answer', refusal(undefined), i18n.t('refonte.pari.annulation.verification'), true],
  ['the server failed', refusal(500), i18n.t('refonte.pari.annulation.verification'), true],
  ['asked too often', refusal(429), i18n.t('refonte.pari.annulation.verification'), true],
  ['too late', refusal(409, 'bet_irrevocable_market'), i18n.t('bets.cancelIrrevocableMarket'), false],
  ['a reason of its own', refusal(409), 'Non', false],
  ['no reason', refusal(409, undefined, ''), i18n.t('bets.cancelError'), false],
])('refused: %s', (_case, failure, message, reponsePerdue) => {
  expect(lireRefusAnnulation(failure, i18n.t)).toEqual({ message, reponsePerdue });
});

test.each<[string, unknown, string[]]>([
  ['done', { newBalance: 900, refundedAmount: 50_000 }, ['balance 900', 'refresh', 'told', 'closed']],
  ['lost', refusal(503), ['refresh', 'refused', 'preview b1']],
  ['refused', refusal(409), ['refused', 'preview b1']],
  ['of a member who has left', 'over', []],
])('a cancellation that is %s', async (_case, answer, expected) => {
  const done: string[] = [];
  const ports = {
    t: i18n.t,
    envoyer: async () => {
      if (answer instanceof Error) throw answer;
      if (answer === 'over') purgerEtatsDeSession();
      return answer as { newBalance: number; refundedAmount: number };
    },
    poserSolde: (balance: number) => void done.push(`balance ${balance}`),
    rafraichir: () => void done.push('refresh'),
    rafraichirApercu: (betId: string) => void done.push(`preview ${betId}`),
    confirmer: () => void done.push('told'),
  };
  const vue = { montrerRefus: () => void done.push('refused'), onClose: () => void done.push('closed') };
  await annulerPari('b1', ports, vue);
  expect(done).toEqual(expected);
});
