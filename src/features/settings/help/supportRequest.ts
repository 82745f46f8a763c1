import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { WALLET_CASHFLOW_ENABLED } from '#/features/wallet/cashflow/switch';
import type { SUJETS_SUPPORT } from './supportContacts';

export type SupportTopic = (typeof SUJETS_SUPPORT)[number];

export interface SupportRequest {
  sujet: SupportTopic | null;
  message: string;
}

/** In memory alone: it may hold anything, and no other member may find it. */
let draft: (SupportRequest & { session: number }) | null = null;

export function retenirBrouillon(sujet: SupportTopic | null, message: string) {
  draft = { sujet, message, session: generationDeSession() };
}

export const brouillonDeLaSession = () => (draft && sessionToujours(draft.session) ? draft : null);

export function oublierBrouillonSupport() {
  draft = null;
}

/** Nobody pays while the wallet is closed: the question is then about the balance. */
export const cleDuSujet = (topic: SupportTopic) =>
  `refonteV2.securiteAide.sujet.${topic === 'paiement' && !WALLET_CASHFLOW_ENABLED ? 'solde' : topic}` as const;

export function cleDuManque(topic: SupportTopic | null, message: string) {
  if (message.trim()) return topic ? null : 'refonteV2.securiteAide.manqueSujet';
  return topic ? 'refonteV2.securiteAide.manqueMessage' : 'refonteV2.securiteAide.manqueTout';
}
