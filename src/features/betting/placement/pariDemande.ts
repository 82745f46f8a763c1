import type { Event } from '#/features/events/event';
import type { ChoixDuPari } from './cascadeRequest';

/** The member to whom a bet is offered instead of everybody. */
export interface Defi {
  toUserId: string;
  dmMessageId?: string;
}

/** A bet as it stood when the member went to read it back. Amounts are in hundredths of a ZUV. */
export interface PariDemande extends ChoixDuPari {
  event: Event;
  userId: string;
  nomDeLaLigue?: string | undefined;
  defi?: Defi | null | undefined;
  soldeAvant: number;
  /** The smallest stake, as far as it was known. */
  plancher: number;
}
