import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { formatZuv } from '#/core/format/amounts';
import { useBalanceConnu } from '#/features/auth/balance';
import { sontLues, usePreferencesPari } from '#/features/betting/preferences/betPreferences';
import { MAX_BET_AMOUNT, MIN_BET_AMOUNT } from '#/features/betting/rules/stakes';
import { useParisOuverts } from '#/features/betting/rules/useParisOuverts';
import { issueRetenue } from '#/features/betting/sheet/issuesAParier';
import { miseDuPari } from '#/features/betting/sheet/miseDuPari';
import { useDevis } from '#/features/betting/sheet/useDevis';
import type { Event } from '#/features/events/event';
import type { Group } from '#/features/leagues/group';
import { outcomeLabels } from '#/features/leagues/page/leagueEvent';
import { useLeagueBettors } from '#/features/leagues/page/useLeagueBettors';

interface Inputs {
  event: Event;
  group: Group;
  groupId: string;
  visible: boolean;
  /** Whether the league's bounds are those of now. */
  isFresh: boolean;
}

/** The side and the stake that the member is choosing, within the league's bounds. Amounts named `…Zuv` are whole. */
export function useLeagueStake({ event, group, groupId, visible, isFresh }: Inputs) {
  const { t } = useTranslation();
  const preferences = usePreferencesPari();
  const solde = useBalanceConnu();
  const isOpen = useParisOuverts(event);
  const held = useLeagueBettors(groupId)(event.id).monIssue;
  const [chosen, choose] = useState<string | null>(null);
  const [setZuv, setStake] = useState<number | null>(null);

  const labels = outcomeLabels(event);
  const issues = [
    { code: 'A', libelle: labels.a },
    { code: 'B', libelle: labels.b },
  ].map((outcome) => ({ ...outcome, fermee: !isOpen || (held !== null && held !== outcome.code) }));
  const issue = issueRetenue(issues, chosen ?? held);
  const heldLabel = issues.find(({ code }) => code === held)?.libelle;

  const ceiling = group.maxBetAmount ?? MAX_BET_AMOUNT;
  const ceilingZuv = Math.floor(ceiling / 100);
  const leagueFloor = Math.max(MIN_BET_AMOUNT, group.minBetAmount ?? 0);
  const start = { reglee: setZuv, habituelle: Math.min(preferences.mise, ceilingZuv), solde };
  const stake = miseDuPari({ ...start, plancher: leagueFloor });
  // No review follows: a balance that is pushed must not change what the button stakes under a finger.
  const isKnown = isFresh && solde !== null && sontLues(preferences);
  if (setZuv === null && isKnown && stake.suffisant) setStake(stake.valeurZuv);
  // A stake that was set holds, also once the bet itself has left less than the least one.
  const valeurZuv = setZuv ?? stake.valeurZuv;
  const amount = valeurZuv * 100;
  const isWorthAsking = isOpen && (setZuv !== null || stake.suffisant);
  const quote = useDevis({ event, issue, amount: isWorthAsking ? amount : 0 }, visible && isOpen);
  const floor = Math.max(leagueFloor, quote.plancher);
  const bounds = t('refonteV2.ligue.bornesDeMise', { min: formatZuv(floor), max: formatZuv(ceiling) });

  const obstacle = () => {
    if (!isOpen || solde === null) return null;
    if (!stake.suffisant) return t('refonteV2.parier.soldeVide', { minimum: formatZuv(floor) });
    if (amount > solde) return t('refonteV2.parier.soldeDepasse', { solde: formatZuv(solde) });
    if (amount < floor) return t('refonte.pari.miseMinimumErreur', { montant: formatZuv(floor) });
    return amount > ceiling ? bounds : null;
  };

  return {
    isOpen,
    issues,
    issue,
    choose,
    barredSide: heldLabel && isOpen && !issue ? t('refonteV2.parier.campBarre', { issue: heldLabel }) : null,
    solde,
    amount,
    floor,
    quote,
    obstacle: obstacle(),
    ruler: {
      valeurZuv,
      minZuv: Math.ceil(floor / 100),
      // Up to a stake that was set before the balance fell: the ruler would point at another one.
      maxZuv: Math.min(Math.max(stake.maxZuv, setZuv ?? 0), ceilingZuv),
      inerte: !isOpen || solde === null,
      indication:
        ceiling < MAX_BET_AMOUNT ? bounds : t('refonteV2.parier.indicationReglette', { minimum: formatZuv(floor) }),
      onChange: setStake,
    },
  };
}
