import { type AxiosInstance, type AxiosResponse, isAxiosError } from 'axios';
import { apiClient, isRefreshRejectedByServer } from '#/core/api/apiClient';
import { isOfCurrentSession } from '#/core/api/requestMarks';
import { SILENTLY } from '#/core/api/silently';
import { createStore, type Store } from '#/core/createStore';

export interface GlobalStates {
  finDeSession: null | 'suspendue' | 'expiree';
  /** The announced end and the last confirmation, in milliseconds since the epoch. */
  maintenance: null | { finPrevue: number | null; verifieeA: number };
}

type SignalGlobal =
  | { type: 'compteBloque' }
  | { type: 'sessionRefusee' }
  | { type: 'maintenance'; mode: 'READ_ONLY' | 'LOCKDOWN'; finPrevue: number | null };

export const CODE_COMPTE_BLOQUE = 'account_blocked';
export const CODE_MAINTENANCE = 'maintenance';
export const ROUTE_MAINTENANCE = '/admin/maintenance';
export const ETATS_GLOBAUX_BRANCHES = { sessionExpiree: true, compteSuspendu: true, maintenance: true };
export const MAINTENANCE_BRANCHEE = ETATS_GLOBAUX_BRANCHES.maintenance;

const INITIAL: GlobalStates = { finDeSession: null, maintenance: null };

let store: Store<GlobalStates> = createStore(INITIAL);
let isVoluntaryLogout = false;

export const lireEtatsGlobaux = () => store.read();

export const sAbonnerEtatsGlobaux = (listener: () => void) => store.subscribe(listener);

const change = (part: Partial<GlobalStates>) => store.set({ ...store.read(), ...part });

export function leverMaintenance() {
  if (store.read().maintenance) change({ maintenance: null });
}

export function fermerFinDeSession() {
  if (store.read().finDeSession) change({ finDeSession: null });
}

/** Back to the start, every listener forgotten. A sign-out doesn't call it: it would hide why the session ended. */
export function reinitialiserEtatsGlobaux() {
  store = createStore(INITIAL);
  isVoluntaryLogout = false;
}

/** While a member signs out, a refused refresh is no news to them. */
export function marquerDeconnexionVolontaire(isRunning: boolean) {
  isVoluntaryLogout = isRunning;
}

export function codeDuCorps(body: unknown): string | null {
  const code = (body as { code?: unknown } | null | undefined)?.code;
  return typeof code === 'string' ? code : null;
}

function dateOf(value: unknown): number | null {
  const time = typeof value === 'string' ? Date.parse(value) : Number.NaN;
  return Number.isNaN(time) ? null : time;
}

export function lireSignal(failure: unknown): SignalGlobal | null {
  if (!isAxiosError(failure)) return null;
  const { status, data } = failure.response ?? {};
  const code = codeDuCorps(data);
  if ((status === 401 || status === 403) && code === CODE_COMPTE_BLOQUE) return { type: 'compteBloque' };
  if (failure.config?.url?.includes('/auth/refresh-token') && isRefreshRejectedByServer(failure)) {
    return { type: 'sessionRefusee' };
  }
  if (status !== 503 || code !== CODE_MAINTENANCE) return null;
  const mode = data.mode === 'READ_ONLY' ? 'READ_ONLY' : 'LOCKDOWN';
  return { type: 'maintenance', mode, finPrevue: dateOf(data.endsAt) };
}

export function etatApres(state: GlobalStates, signal: SignalGlobal, verifieeA: number): GlobalStates {
  const { compteSuspendu, sessionExpiree, maintenance } = ETATS_GLOBAUX_BRANCHES;
  if (signal.type === 'maintenance') {
    if (!maintenance || signal.mode !== 'LOCKDOWN') return state;
    return { ...state, maintenance: { finPrevue: signal.finPrevue, verifieeA } };
  }
  if (signal.type === 'compteBloque' && compteSuspendu) {
    return state.finDeSession === 'suspendue' ? state : { ...state, finDeSession: 'suspendue' };
  }
  return sessionExpiree && !state.finDeSession ? { ...state, finDeSession: 'expiree' } : state;
}

export function signalerEtatGlobal(signal: SignalGlobal, now = Date.now()) {
  store.set(etatApres(store.read(), signal, now));
}

/** Asks whether the service is open again. */
export async function verifierMaintenance(client: AxiosInstance = apiClient, clock = Date.now): Promise<boolean> {
  try {
    const { data } = await client.get(ROUTE_MAINTENANCE, SILENTLY);
    if (data?.mode === 'LOCKDOWN') {
      signalerEtatGlobal({ type: 'maintenance', mode: 'LOCKDOWN', finPrevue: dateOf(data.endsAt) }, clock());
      return false;
    }
    leverMaintenance();
    return true;
  } catch (failure) {
    const signal = lireSignal(failure);
    if (signal) signalerEtatGlobal(signal, clock());
    return false;
  }
}

function liftAfterAnswer(answer: AxiosResponse) {
  const { debutEtatsGlobaux = 0, url } = answer.config;
  const { maintenance } = store.read();
  // Only a request sent after the last confirmation proves that the service is open.
  if (maintenance && debutEtatsGlobaux >= maintenance.verifieeA && !url?.includes(ROUTE_MAINTENANCE)) {
    leverMaintenance();
  }
  return answer;
}

function raiseAfterFailure(failure: unknown) {
  const signal = lireSignal(failure);
  const isAboutSession = signal && signal.type !== 'maintenance';
  const isLate = isAxiosError(failure) && failure.config && !isOfCurrentSession(failure.config);
  const isExpected = signal?.type === 'sessionRefusee' && isVoluntaryLogout;
  // A late refusal of an earlier session is not about the member who is signed in now.
  if (signal && !isExpected && !(isAboutSession && isLate)) signalerEtatGlobal(signal);
  return Promise.reject(failure);
}

/** Lets the client's answers raise and lift the global states, until the answered function is called. */
export function brancherEtatsGlobaux(client: AxiosInstance = apiClient) {
  const request = client.interceptors.request.use((config) => {
    config.debutEtatsGlobaux = Date.now();
    return config;
  });
  const response = client.interceptors.response.use(liftAfterAnswer, raiseAfterFailure);
  return () => {
    client.interceptors.request.eject(request);
    client.interceptors.response.eject(response);
  };
}
