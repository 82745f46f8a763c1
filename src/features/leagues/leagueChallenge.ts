import { codeErreurApi } from '#/core/api/apiErrors';
import { fieldsOf } from '#/core/api/servedRows';
import type { GroupRole } from './group';
import { type GroupPolicy, normaliserPolitiqueDefi } from './policies';
import { REFUS_DEFI, refusDeReglageLigue } from './refusDeReglageLigue';
import { peutLancerUnDefi } from './rights';

export const DEFI_NON_VERIFIE = 'group_challenge_unverified';
export const CARTE_DEFI_NON_PUBLIEE = 'group_challenge_card_failed';
const PARI_SANS_REPONSE = 'group_challenge_bet_unanswered';

export class DefiRefuseError extends Error {
  override name = 'DefiRefuseError';
  readonly code = REFUS_DEFI;
  readonly politique: GroupPolicy;
  readonly pariPlace: boolean;

  constructor(politique: GroupPolicy, pariPlace: boolean) {
    super(REFUS_DEFI);
    this.politique = politique;
    this.pariPlace = pariPlace;
  }
}

export class DefiNonVerifieError extends Error {
  override name = 'DefiNonVerifieError';
  readonly code = DEFI_NON_VERIFIE;
  readonly pariPlace = false;
  readonly origine: unknown;

  constructor(origine: unknown) {
    super(DEFI_NON_VERIFIE);
    this.origine = origine;
  }
}

export class CarteDefiNonPublieeError extends Error {
  override name = 'CarteDefiNonPublieeError';
  readonly code = CARTE_DEFI_NON_PUBLIEE;
  readonly pariPlace = true;
  readonly origine: unknown;

  constructor(origine: unknown) {
    super(CARTE_DEFI_NON_PUBLIEE);
    this.origine = origine;
  }
}

/** The bet may have been placed. Sent again as it is, it goes out under the same key. */
export class PariSansReponseError extends Error {
  override name = 'PariSansReponseError';
  readonly code = PARI_SANS_REPONSE;
}

/** `fermer`: the challenge's window closes once the member has read it. */
export function echecDuDefiDeLigue(failure: unknown) {
  switch (codeErreurApi(failure)) {
    case DEFI_NON_VERIFIE:
      return { cle: 'ligueReglages.defiEchec.nonVerifie', pariPlace: false, fermer: false } as const;
    case CARTE_DEFI_NON_PUBLIEE:
      return { cle: 'ligueReglages.defiEchec.carteNonPubliee', pariPlace: true, fermer: true } as const;
    case PARI_SANS_REPONSE:
      return { cle: 'ligueReglages.defiEchec.sansReponse', pariPlace: false, fermer: false } as const;
    default:
      return null;
  }
}

export const pariDejaPlace = (failure: unknown) => fieldsOf(failure).pariPlace === true;

interface DefiDeLigue {
  eventId: string;
  issue: string;
  /** In hundredths of a ZUV. */
  montant: number;
}

interface OperationsDuDefi {
  /** From the server, never from the cache. */
  relireLigue: () => Promise<{ politique: unknown; role: GroupRole | null | undefined }>;
  placerPari: (bet: { eventId: string; issue: string; amount: number }) => Promise<unknown>;
  publierCarte: (message: {
    content: '';
    type: 'CHALLENGE';
    eventId: string;
    challengeIssue: string;
    challengeAmount: number;
  }) => Promise<unknown>;
  surRefusServeur?: () => void;
}

/** A bet in the league, announced in its chat. The right is checked first, so that a refusal costs nothing. */
export async function envoyerDefiDeLigue({ eventId, issue, montant }: DefiDeLigue, operations: OperationsDuDefi) {
  const { politique, role } = await operations.relireLigue().catch((failure: unknown) => {
    throw new DefiNonVerifieError(failure);
  });
  if (!peutLancerUnDefi(politique, role)) throw new DefiRefuseError(normaliserPolitiqueDefi(politique), false);

  await operations.placerPari({ eventId, issue, amount: montant });

  try {
    await operations.publierCarte({
      content: '',
      type: 'CHALLENGE',
      eventId,
      challengeIssue: issue,
      challengeAmount: montant,
    });
  } catch (failure) {
    const refus = refusDeReglageLigue(failure);
    if (refus?.reglage !== 'defi') throw new CarteDefiNonPublieeError(failure);
    operations.surRefusServeur?.();
    throw new DefiRefuseError(refus.politique, true);
  }
}
