import { apiClient } from '#/core/api/apiClient';
import { codeErreurAuth, getErrorMessage, refusalBody } from '#/core/api/apiErrors';
import { fieldsOf } from '#/core/api/servedRows';
import { SITE_DE_LA_MARQUE } from '#/core/environment';
import { erreurAuth } from './authErrors';

export interface LegalVersions {
  termsVersion: string;
  privacyVersion: string;
  termsUrl: string;
  privacyUrl: string;
}

export interface LegalAcceptance {
  legalAcceptanceRequired: boolean;
  acceptedTermsVersion: string | null;
  acceptedPrivacyVersion: string | null;
}

type Versions = Pick<LegalVersions, 'termsVersion' | 'privacyVersion'>;

export const CODE_VERSION_LEGALE_PERIMEE = 'legal_version_outdated';
export const URL_CGU = `${SITE_DE_LA_MARQUE}/legal/cgu`;
export const URL_CONFIDENTIALITE = `${SITE_DE_LA_MARQUE}/legal/confidentialite`;
export const URL_SUPPRESSION_COMPTE = `${SITE_DE_LA_MARQUE}/supprimer-mon-compte`;
/** The page is published: the account deletion links to it. */
export const PAGE_SUPPRESSION_PUBLIEE = true;

const texte = (value: unknown) => (typeof value === 'string' ? value : '');

export function lireVersionsLegales(value: unknown): LegalVersions | null {
  const served = fieldsOf(value);
  const versions = {
    termsVersion: texte(served.termsVersion),
    privacyVersion: texte(served.privacyVersion),
    termsUrl: texte(served.termsUrl),
    privacyUrl: texte(served.privacyUrl),
  };
  return versions.termsVersion && versions.privacyVersion ? versions : null;
}

export async function getVersionsLegales(): Promise<LegalVersions> {
  const answer = await apiClient.get('/legal/current').catch((failure: unknown) => {
    throw erreurAuth(failure, getErrorMessage(failure));
  });
  const versions = lireVersionsLegales(answer.data);
  if (!versions) throw erreurAuth(null, getErrorMessage(null));
  return versions;
}

let presented: Versions | null = null;
let underWay: Promise<Versions | null> | null = null;

/** Loads the versions that a sign-up page is showing. With a failed load, those shown before still count. */
export function chargerVersionsPresentees(): Promise<Versions | null> {
  underWay ??= getVersionsLegales()
    .then(
      (versions) => {
        presented = versions;
        return versions;
      },
      () => presented,
    )
    .finally(() => {
      underWay = null;
    });
  return underWay;
}

/** What a new member has agreed to by going on, if any version was shown. */
export const versionsPresentees = (): Versions | null =>
  presented && { termsVersion: presented.termsVersion, privacyVersion: presented.privacyVersion };

export function oublierVersionsPresentees() {
  presented = null;
  underWay = null;
}

export async function accepterVersionsLegales({ termsVersion, privacyVersion }: Versions): Promise<LegalAcceptance> {
  const answer = await apiClient
    .post('/users/me/legal-acceptance', { termsVersion, privacyVersion })
    .catch((failure: unknown) => {
      const error = erreurAuth(failure, getErrorMessage(failure));
      if (codeErreurAuth(failure) === CODE_VERSION_LEGALE_PERIMEE) {
        error.versionsCourantes = lireVersionsLegales(refusalBody(failure).current);
      }
      throw error;
    });
  const body = (answer.data ?? {}) as Record<keyof LegalAcceptance, unknown>;
  return {
    legalAcceptanceRequired: body.legalAcceptanceRequired === true,
    acceptedTermsVersion: texte(body.acceptedTermsVersion) || null,
    acceptedPrivacyVersion: texte(body.acceptedPrivacyVersion) || null,
  };
}

export const acceptationLegaleRequise = (user: unknown) =>
  (user as { legalAcceptanceRequired?: unknown } | null | undefined)?.legalAcceptanceRequired === true;
