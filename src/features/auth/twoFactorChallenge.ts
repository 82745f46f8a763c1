import { completerDeuxFacteurs, loginWith2FA } from './authApi';

/** A sign-in that waits for its second factor. Kept in memory alone, one at a time. */
export type DefiDeuxFacteurs =
  | { type: 'jeton'; challengeToken: string; expireA: number }
  | { type: 'motDePasse'; email: string; motDePasse: string };

const DEFAULT_LIFE_SEC = 300;

let pending: DefiDeuxFacteurs | null = null;

export function retenirDefiJeton(challengeToken: string, expiresInSec?: number, now = Date.now()) {
  const life = expiresInSec && expiresInSec > 0 ? expiresInSec : DEFAULT_LIFE_SEC;
  pending = { type: 'jeton', challengeToken, expireA: now + life * 1000 };
}

export function retenirDefi(email: string, motDePasse: string) {
  pending = { type: 'motDePasse', email, motDePasse };
}

export const lireDefi = () => pending;

export const oublierDefi = () => {
  pending = null;
};

export const defiExpire = (defi: DefiDeuxFacteurs, now = Date.now()) => defi.type === 'jeton' && now >= defi.expireA;

export const normaliserSecours = (text: string) => text.replace(/[\s-]/g, '').toUpperCase();

export const estCodeSecours = (text: string) => /^(?:[0-9A-F]{8}|[0-9A-F]{20})$/.test(normaliserSecours(text));

export const verifierLeDefi = (defi: DefiDeuxFacteurs, code: string) =>
  defi.type === 'jeton'
    ? completerDeuxFacteurs(defi.challengeToken, code)
    : loginWith2FA(defi.email, defi.motDePasse, code);
