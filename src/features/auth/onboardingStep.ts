import { isAxiosError } from 'axios';
import { apiClient } from '#/core/api/apiClient';
import { keyValue } from '#/platform/keyValue';
import type { AuthUser } from './session';

/** The next onboarding screen, by its route; null when onboarding is finished. */
export type OnboardingStep = (typeof STEPS)[number][0] | null;

const STEPS = [
  ['Username', 'USERNAME'],
  ['StartingBalance', 'STARTING_BALANCE'],
  ['FirstBet', 'FIRST_BET'],
  ['NotificationsPrimer', 'NOTIFICATIONS'],
] as const;

const SERVER_WAIT_MS = 3000;
const FINISHED = 'termine';
const TO_CONFIRM = 'a-confirmer';

const rank = (step: OnboardingStep) => (step === null ? STEPS.length : STEPS.findIndex(([name]) => name === step));

export const etapeVersServeur = (step: OnboardingStep) => STEPS.find(([name]) => name === step)?.[1] ?? null;

/** `undefined` when the server's word is missing or unknown. */
export function etapeDuServeur(value: unknown): OnboardingStep | undefined {
  return value === null ? null : STEPS.find(([, served]) => served === value)?.[0];
}

export const etapeLaPlusAvancee = (a: OnboardingStep, b: OnboardingStep) => (rank(b) > rank(a) ? b : a);

const keyOf = (userId: string) => `@zuv/onboarding/etape/${userId}`;

type Trace = { kind: 'etape'; step: OnboardingStep } | { kind: 'aConfirmer' | 'absente' | 'illisible' };

async function readTrace(userId: string): Promise<Trace> {
  let stored: string | null;
  try {
    stored = await keyValue.getItem(keyOf(userId));
  } catch {
    return { kind: 'illisible' };
  }
  if (stored === FINISHED) return { kind: 'etape', step: null };
  if (stored === TO_CONFIRM) return { kind: 'aConfirmer' };
  const step = STEPS.find(([name]) => name === stored)?.[0];
  return step ? { kind: 'etape', step } : { kind: 'absente' };
}

export async function lireEtapeOnboarding(userId: string): Promise<OnboardingStep> {
  const trace = await readTrace(userId);
  return trace.kind === 'etape' ? trace.step : null;
}

const store = (userId: string, value: string) => keyValue.setItem(keyOf(userId), value).catch(() => {});

export const ecrireEtapeOnboarding = (userId: string, step: OnboardingStep) => store(userId, step ?? FINISHED);

/** Another phone may be ahead: the server then refuses to go back, and this phone catches up. */
async function catchUp(userId: string, refusal: unknown) {
  if (!isAxiosError(refusal) || refusal.response?.status !== 409) return;
  const { code, currentStep } = refusal.response.data ?? {};
  const served = etapeDuServeur(currentStep);
  if (code !== 'onboarding_step_backwards' || served === undefined) return;
  const trace = await readTrace(userId);
  const step = trace.kind === 'etape' ? etapeLaPlusAvancee(trace.step, served) : served;
  if (trace.kind !== 'etape' || step !== trace.step) await ecrireEtapeOnboarding(userId, step);
}

export async function envoyerEtapeOnboarding(userId: string, step: OnboardingStep): Promise<void> {
  await apiClient
    .patch('/onboarding/step', { step: etapeVersServeur(step) })
    .catch((refusal: unknown) => catchUp(userId, refusal));
}

type Moment = 'connexion' | 'demarrage';

/** Brings the phone's and the server's word together: the more advanced one wins. */
async function aligner(userId: string, served: OnboardingStep | undefined, moment: Moment): Promise<OnboardingStep> {
  const trace = await readTrace(userId);
  if (trace.kind === 'illisible') return served ?? null;
  if (served === undefined) {
    if (trace.kind === 'etape') return trace.step;
    if (trace.kind === 'absente' && moment === 'connexion') await store(userId, TO_CONFIRM);
    return null;
  }
  if (trace.kind === 'aConfirmer' || (trace.kind === 'absente' && moment === 'connexion')) {
    await ecrireEtapeOnboarding(userId, served);
    return served;
  }
  const local = trace.kind === 'etape' ? trace.step : null;
  const step = etapeLaPlusAvancee(local, served);
  if (trace.kind !== 'etape' || step !== local) await ecrireEtapeOnboarding(userId, step);
  if (step !== served) envoyerEtapeOnboarding(userId, step);
  return step;
}

type FetchMe = () => Promise<AuthUser>;

/** The step to open a session with. A slow server doesn't hold the sign-in. */
export async function etapeALaConnexion(userId: string, fetchMe: FetchMe): Promise<OnboardingStep> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLong = new Promise<undefined>((done) => {
    timer = setTimeout(() => done(undefined), SERVER_WAIT_MS);
  });
  const answer = fetchMe().then(
    (me) => etapeDuServeur(me.onboardingStep),
    () => undefined,
  );
  const served = await Promise.race([answer, tooLong]);
  clearTimeout(timer);
  return aligner(userId, served, 'connexion');
}

/** Corrects the phone's copy and the server's after a start; the member sees the result at the next one. */
export async function reconcilierEtapeOnboarding(userId: string, fetchMe: FetchMe): Promise<void> {
  const me = await fetchMe().catch(() => null);
  if (me) await aligner(userId, etapeDuServeur(me.onboardingStep), 'demarrage');
}
