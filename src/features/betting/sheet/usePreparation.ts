import { useState } from 'react';
import { useBalanceConnu } from '#/features/auth/balance';
import { etatDeMise } from '#/features/betting/placement/stakeField';
import { sontLues, usePreferencesPari } from '#/features/betting/preferences/betPreferences';
import type { PoolMode } from '#/features/betting/preferences/poolOdds';
import { useMyBetsOnEvent } from '#/features/betting/queries/useMyBetsOnEvent';
import type { MyBetsOnEvent } from '#/features/betting/rules/myBetsOnEvent';
import { useParisOuverts } from '#/features/betting/rules/useParisOuverts';
import type { Event } from '#/features/events/event';
import { useMarche } from '#/features/events/queries/useMarche';
import { issueRetenue, issuesAParier } from './issuesAParier';
import { miseDuPari } from './miseDuPari';
import { useDevis } from './useDevis';

interface APreparer {
  /** A sheet that nobody sees asks for no quote. */
  visible: boolean;
  event: Event;
  selectedIssue?: string | null;
  existingBet?: MyBetsOnEvent | null;
  /** The league from which the sheet was opened. */
  groupId?: string | null;
  /** A bet offered to one member, whatever else the two hold on the event. */
  estDefi: boolean;
  /** The smallest stake as a refusal named it, in hundredths of a ZUV. */
  plancherServi: number;
}

/** The bet that the member is putting together. */
export function usePreparation({
  visible,
  event,
  selectedIssue,
  existingBet,
  groupId,
  estDefi,
  plancherServi,
}: APreparer) {
  const preferences = usePreferencesPari();
  const { mise: habituelle, pool: poolHabituel, seuilPool, compris } = preferences;
  const solde = useBalanceConnu();
  const ouverts = useParisOuverts(event);
  const [choisie, choisirIssue] = useState<string | null>(null);
  const [reglee, reglerMise] = useState<number | null>(null);
  const [pot, choisirPot] = useState<{ pool: PoolMode; seuil: number } | null>(null);
  const [ligue, choisirLigue] = useState(groupId ?? null);

  const communaute = !ligue && !estDefi;
  const { data: tenus = existingBet } = useMyBetsOnEvent(event.id);
  const mesParis = communaute ? tenus : null;
  // The shares of the event's own page: the same figures on both.
  const { issues: issuesDuMarche } = useMarche(event);
  const issues = issuesAParier(issuesDuMarche ?? [], mesParis, ouverts);
  const souhait = choisie ?? selectedIssue ?? mesParis?.bettedIssue;
  const issue = issueRetenue(issues, souhait);
  const estMulti = issues.length > 2;

  const base = { reglee, habituelle, solde };
  const avantDevis = miseDuPari({ ...base, plancher: plancherServi });
  // A stake that nobody can place promises nothing.
  const amount = ouverts && avantDevis.suffisant ? avantDevis.valeurZuv * 100 : 0;
  const estimation = useDevis({ event, issue, amount }, visible && ouverts);
  const plancher = Math.max(plancherServi, estimation.plancher);
  const mise = miseDuPari({ ...base, plancher });
  // Nobody has set this stake yet: it follows the minimum that came with the quote.
  if (reglee === null && sontLues(preferences) && mise.valeurZuv !== avantDevis.valeurZuv) reglerMise(mise.valeurZuv);
  const miseCentimes = mise.valeurZuv * 100;

  return {
    event,
    ouverts,
    issues,
    issue,
    /** The member asked for a side that their earlier bet has closed. */
    campBarre: ouverts && issue === null && Boolean(souhait && mesParis?.bettedIssue),
    estMulti,
    choisirIssue,
    mesParis,
    solde,
    mise,
    miseCentimes,
    depasseLeSolde: solde !== null && miseCentimes > solde,
    reglerMise,
    etatMise: etatDeMise({ miseCentimes, plancher, plafonnee: false }),
    plancher,
    estimation,
    /** A bet of a league never joins the common pot. */
    pool: ligue ? 'never' : (pot?.pool ?? poolHabituel),
    seuil: pot?.seuil ?? seuilPool,
    choisirPot: (pool: PoolMode, seuil: number) => choisirPot({ pool, seuil }),
    ligue,
    choisirLigue,
    /** The member has read where a stake goes. */
    compris,
  };
}

export type Preparation = ReturnType<typeof usePreparation>;
