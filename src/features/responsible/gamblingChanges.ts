import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { getErrorStatus } from '#/core/api/apiErrors';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { formatZuv } from '#/core/format/amounts';
import { formatJourEtHeure } from '#/core/format/dates';
import { isRefusal } from '#/core/money/outcome';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import {
  type ExclusionDuration,
  type GamblingLimits,
  type LimitField,
  limitOf,
  type PauseDuration,
  type SelfExclusionAnswer,
  type SelfExclusionState,
} from '#/features/members/accountRecords';
import { i18n } from '#/i18n/i18n';
import { checkedExclusion, checkedLimits, exclusionQuery, limitsQuery } from './gamblingQueries';
import { demanderAutoExclusion, faireUnePause, majLimitesDeJeu } from './limitsApi';

interface Change<Asked, Answer> {
  send: (asked: Asked) => Promise<Answer>;
  apply: (answer: Answer, client: QueryClient, asked: Asked) => void;
  /** Reads again what the change may have touched. */
  reload: (client: QueryClient) => void;
  /** `isConflict`: a pause or an exclusion is in force that forbids the change. */
  failureText: (isConflict: boolean) => string;
}

/** The next member on this phone neither inherits the answer nor hears of it. */
function useChange<Asked, Answer>({ send, apply, reload, failureText }: Change<Asked, Answer>) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: send,
    onMutate: () => generationDeSession(),
    onSuccess: (answer, asked, session) => {
      if (sessionToujours(session)) apply(answer, client, asked);
    },
    onError: (failure, _asked, session) => {
      if (session === undefined || !sessionToujours(session)) return;
      const isConflict = getErrorStatus(failure) === 409;
      toast.error(failureText(isConflict));
      // The page must not deny what is in force: the answer may have been lost, or the pause taken on another phone.
      if (isConflict) invalidate(client, exclusionQuery.queryKey);
      else if (!isRefusal(failure)) reload(client);
    },
  });
}

export interface LimitChange {
  field: LimitField;
  /** In hundredths; null removes the limit. */
  value: number | null;
  /** The limit in force is sent again to withdraw the change that waits. */
  annulation?: boolean;
}

function savedText({ pending = [] }: GamblingLimits, { field, value, annulation }: LimitChange) {
  if (annulation) return i18n.t('refonteV2.jeuConfid.attenteAnnuleeToast');
  // A removal that waits comes back as null, as 0 or without a value.
  const waiting = pending.find((change) => change.field === field && limitOf(change.value) === limitOf(value));
  if (!waiting) return i18n.t('refonte.jeuResponsable.enregistreeToast');
  return i18n.t('refonte.jeuResponsable.enAttenteToast', { date: formatJourEtHeure(waiting.effectiveAt) });
}

export const useLimitChange = () =>
  useChange({
    send: ({ field, value }: LimitChange) => majLimitesDeJeu({ [field]: value }).then(checkedLimits),
    apply: (limits, client, change) => {
      client.setQueryData(limitsQuery.queryKey, limits);
      toast.success(savedText(limits, change));
    },
    reload: (client) => invalidate(client, limitsQuery.queryKey),
    failureText: (isConflict) =>
      i18n.t(isConflict ? 'refonteV2.jeuConfid.limiteFigee' : 'refonte.jeuResponsable.echecLimite'),
  });

/** The server may have refunded bets. */
const reloadStakes = (client: QueryClient) =>
  invalidate(client, queryKeys.bets.all, ['wallet'], queryKeys.user.balance, exclusionQuery.queryKey);

function freeze(client: QueryClient, state: SelfExclusionState) {
  client.setQueryData(exclusionQuery.queryKey, state);
  reloadStakes(client);
}

const notFrozenText = (isConflict: boolean) =>
  i18n.t(isConflict ? 'refonte.jeuResponsable.dejaPlusLongue' : 'refonte.jeuResponsable.echecExclusion');

export const usePause = () =>
  useChange({
    send: (duration: PauseDuration) => faireUnePause(duration).then(checkedExclusion),
    apply: (state, client) => {
      freeze(client, state);
      toast.success(i18n.t('refonte.jeuResponsable.pauseToast', { date: formatJourEtHeure(state.excludedUntil) }));
    },
    reload: reloadStakes,
    failureText: notFrozenText,
  });

const REFUND_TOAST_MS = 4000;

function tellRefunds({ refundedBetCount: count, refundedAmount = 0, skippedBetCount }: SelfExclusionAnswer) {
  toast.success(
    count
      ? i18n.t('refonte.jeuResponsable.exclusionToastRembourse', { count, montant: formatZuv(refundedAmount) })
      : i18n.t('refonte.jeuResponsable.exclusionToast'),
    REFUND_TOAST_MS,
  );
  if (!skippedBetCount) return;
  const session = generationDeSession();
  // One toast shows at a time: sent at once, this one would hide the refund.
  setTimeout(() => {
    if (!sessionToujours(session)) return;
    toast.info(i18n.t('refonte.jeuResponsable.exclusionRestants', { count: skippedBetCount }));
  }, REFUND_TOAST_MS);
}

export const useSelfExclusion = () =>
  useChange({
    send: (duration: ExclusionDuration) => demanderAutoExclusion(duration).then(checkedExclusion),
    apply: (answer, client) => {
      freeze(client, answer);
      tellRefunds(answer);
    },
    reload: reloadStakes,
    failureText: notFrozenText,
  });
