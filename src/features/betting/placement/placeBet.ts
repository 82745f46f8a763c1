import type { TFunction } from 'i18next';
import { answerOf } from '#/core/api/apiErrors';
import { formatZuv } from '#/core/format/amounts';
import { OfflineError } from '#/core/network/useOfflineMutation';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import type { BetPlacementResult, CascadeBody } from '#/features/betting/betsApi';
import { codeErreurApi, finDExclusionDuRefus, messageErreurApi } from '#/features/betting/rules/apiRefusal';
import { type BetPlacementRefusal, classifyBetPlacementError } from '#/features/betting/rules/placementRefusal';
import { cleRefusMultiIssues } from '#/features/betting/rules/refusalKeys';
import { asBinaryIssue, type Side } from '#/features/events/eventOutcomes';
import { type ChoixDuPari, chargeCascade } from './cascadeRequest';
import { type PariRefuse, type ResultatDuPari, resultatDuPlacement } from './placementResult';
import { plancherDuRefus, type RaisonDeRefus, raisonDuRefus } from './refusalReasons';

export interface Defi {
  toUserId: string;
  dmMessageId?: string;
}

export interface Tentative extends Omit<ChoixDuPari, 'issue'> {
  issue: string | null | undefined;
  /** The common pot of the event is being formed, as far as the sheet knows. */
  poolPhase?: boolean;
  /** A bet offered to one member instead of everybody. */
  defi?: Defi | null;
}

/** Everything that an attempt does to the world. */
export interface PortsDuPlacement {
  t: TFunction;
  /** Whether the device has a network, as far as can be found out in a moment. */
  estJoignable: () => Promise<boolean>;
  envoyer: (body: CascadeBody, key: string) => Promise<BetPlacementResult>;
  /** The same bet once more, in the background and with more patience. */
  renvoyer: (body: CascadeBody, key: string) => Promise<BetPlacementResult>;
  envoyerDefi: (defi: Defi & { eventId: string; issue: Side; amount: number }) => Promise<unknown>;
  vibrer: (moment: 'pariConfirme' | 'refus') => void;
  avertir: (message: string) => void;
  /** The bet stands: shows it wherever bets are shown, before the server is asked again. */
  inscrire: (body: CascadeBody, answer: BetPlacementResult) => void;
  /** The member holds this outcome now, or may do. */
  retenirIssue: (body: CascadeBody) => void;
  rafraichirApresPari: (eventId: string) => void;
  rafraichirEvenement: (eventId: string) => void;
  rafraichirMesParisSur: (eventId: string) => void;
  rafraichirSolde: () => Promise<unknown>;
}

/** The sheet, which may be closed long before the last answer comes. */
interface VueDuPlacement {
  peutMontrer: () => boolean;
  /** Takes over the stake and outcome of an attempt that begins. */
  commencer: (tentative: Tentative) => void;
  montrer: (resultat: ResultatDuPari) => void;
  /** Back to the stake, which is too small. The floor is in hundredths of a ZUV; null when the server named none. */
  revenirAuChoix: (plancher: number | null) => void;
  /** The smallest stake as the sheet knows it. */
  plancher: () => number;
  /** The league from which the sheet was opened. */
  groupId?: string | null;
  onBetPlaced?: (issue: string, amount: number) => void;
  onClose: () => void;
}

const SERVER_EXPLAINS: readonly RaisonDeRefus[] = ['ligue', 'ligueMise', 'limiteMise', 'limiteJour'];
const ENDS_ONE_DAY: readonly RaisonDeRefus[] = ['pause', 'exclusion'];
const EVENT_HAS_CHANGED: readonly BetPlacementRefusal[] = ['pool_locked', 'event_closed', 'invalid_issue'];

function refusalOf(raison: RaisonDeRefus, failure: unknown, t: TFunction): PariRefuse {
  const texte =
    raison === 'parcours'
      ? t(cleRefusMultiIssues(failure) ?? 'errors.legacyBetMultiOutcome')
      : (SERVER_EXPLAINS.includes(raison) && messageErreurApi(failure)) || undefined;
  const jusquau = (ENDS_ONE_DAY.includes(raison) && finDExclusionDuRefus(failure)) || undefined;
  return { type: 'refus', raison, texte, jusquau };
}

const servedFloor = (failure: unknown) =>
  plancherDuRefus(messageErreurApi(failure), (answerOf(failure)?.data as { minAmount?: unknown } | null)?.minAmount);

/** What came of a request. Only the request itself can fail here, never what is done with its answer. */
const settled = <T>(request: Promise<T>): Promise<{ answer?: T; failure?: unknown }> =>
  request.then(
    (answer) => ({ answer }),
    (failure: unknown) => ({ failure }),
  );

/** Places the bets of one sheet. Only the latest attempt may change what the sheet shows. */
export function createPlacement() {
  let latest = 0;

  async function challenge(tentative: Tentative, defi: Defi, ports: PortsDuPlacement, vue: VueDuPlacement) {
    const { t, vibrer, avertir } = ports;
    const { eventId, amount } = tentative;
    const issue = asBinaryIssue(tentative.issue);
    if (!issue) {
      vibrer('refus');
      return avertir(t('challenge.binaryOnly'));
    }
    try {
      await ports.envoyerDefi({ ...defi, eventId, issue, amount });
    } catch (failure) {
      vibrer('refus');
      return avertir(t(cleRefusMultiIssues(failure) ?? 'errors.generic'));
    }
    vue.onBetPlaced?.(issue, amount);
    vue.onClose();
  }

  async function place(tentative: Tentative, key: string, ports: PortsDuPlacement, vue: VueDuPlacement) {
    const { issue, defi, eventId, amount, groupId } = tentative;
    if (!issue) return;
    latest += 1;
    const number = latest;
    // A retry is a request of its own: sent after a sign-out, it would bet with the next member's money.
    const session = generationDeSession();
    const isOver = () => !sessionToujours(session);
    const isShown = () => number === latest && vue.peutMontrer();
    const montrer = (resultat: ResultatDuPari) => isShown() && vue.montrer(resultat);
    const vibrer = (moment: 'pariConfirme' | 'refus') => isShown() && ports.vibrer(moment);
    vue.commencer(tentative);
    if (defi) return challenge(tentative, defi, ports, vue);

    const body = chargeCascade({ ...tentative, issue });
    const refreshMoney = () => {
      ports.rafraichirApresPari(eventId);
      ports.rafraichirSolde().catch(() => {});
    };

    function placed(answer: BetPlacementResult) {
      montrer(resultatDuPlacement(answer));
      if (!groupId || groupId === vue.groupId) vue.onBetPlaced?.(body.issue, amount);
      ports.inscrire(body, answer);
      refreshMoney();
    }

    function refused(failure: unknown, refusal: BetPlacementRefusal) {
      const poolPhase = tentative.poolPhase || codeErreurApi(failure) === 'betting_locked_pool_phase_active';
      const raison = raisonDuRefus(refusal, poolPhase);
      if (raison === 'indetermine') return;
      vibrer('refus');
      if (raison === 'minimum') {
        const floor = servedFloor(failure);
        if (isShown()) return vue.revenirAuChoix(floor);
        const montant = formatZuv(floor ?? vue.plancher());
        return ports.avertir(ports.t('refonte.pari.miseMinimumErreur', { montant }));
      }
      if (EVENT_HAS_CHANGED.includes(refusal)) ports.rafraichirEvenement(eventId);
      if (refusal === 'other_outcome_held') ports.rafraichirMesParisSur(eventId);
      // Whoever closed the sheet while the answer was missing still has to hear how it ended.
      if (isShown()) vue.montrer(refusalOf(raison, failure, ports.t));
      else ports.avertir(ports.t('refonte.pari.refusTardif'));
    }

    function offline() {
      vibrer('refus');
      montrer({ type: 'refus', raison: 'horsLigne' });
    }

    async function tryAgain() {
      const { answer, failure } = await settled(ports.renvoyer(body, key));
      if (isOver()) return;
      if (answer) return placed(answer);
      refused(failure, classifyBetPlacementError(failure));
      ports.rafraichirApresPari(eventId);
    }

    const estJoignable = await ports.estJoignable();
    if (isOver()) return;
    if (!estJoignable) return offline();
    const { answer, failure } = await settled(ports.envoyer(body, key));
    if (isOver()) return;
    if (answer) {
      vibrer('pariConfirme');
      placed(answer);
      return ports.retenirIssue(body);
    }
    if (failure instanceof OfflineError) return offline();
    const refusal = classifyBetPlacementError(failure);
    if (refusal !== 'indeterminate') return refused(failure, refusal);
    vibrer('pariConfirme');
    montrer({ type: 'verification' });
    ports.retenirIssue(body);
    refreshMoney();
    void tryAgain();
  }

  return { placer: place };
}
