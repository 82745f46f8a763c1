import { fieldsOf } from '#/core/api/servedRows';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { keyPerPress } from '#/core/money/keyPolicies';
import type { MoneyKind } from '#/core/money/moneyIntention';
import type { MoneyOutcome } from '#/core/money/outcome';
import { cleRefusMultiIssues } from '#/features/betting/rules/refusalKeys';
import type { Side } from '#/features/events/eventOutcomes';
import { sendChallenge } from '#/features/social/challenges/challengesApi';
import { i18n } from '#/i18n/i18n';
import type { Defi, PariDemande } from './pariDemande';

export type DefiDemande = PariDemande & { defi: Defi; issue: Side };

export const texteDuDefiRefuse = (outcome: MoneyOutcome<unknown>) =>
  i18n.t(('failure' in outcome && cleRefusMultiIssues(outcome.failure)) || 'errors.generic');

/** A bet offered to one member. No ZUV move before they accept, so it goes without a key. */
export const envoiDeDefi: MoneyKind<DefiDemande, unknown> = {
  keys: keyPerPress,
  send: ({ defi, eventId, issue, amount }) => sendChallenge({ ...defi, eventId, issue, amount }),
  isAnswer: (body) => Boolean(fieldsOf(body).id),
  apply: (outcome, _defi, client) => {
    if (outcome.type === 'done' || outcome.type === 'unknown') invalidate(client, queryKeys.social.challenges);
  },
  lateToast: (outcome) => (outcome.type === 'done' ? null : { type: 'error', message: texteDuDefiRefuse(outcome) }),
};
