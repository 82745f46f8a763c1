import type { TFunction } from 'i18next';
import { formatZuv } from '#/core/format/amounts';
import type { PariDemande } from '#/features/betting/placement/pariDemande';
import type { Preparation } from './usePreparation';

type Monde = Pick<Preparation, 'ouverts' | 'issues' | 'mesParis' | 'solde' | 'plancher'>;

/** Why a bet that was read back can't be placed as things stand now, in a sentence; null when it can. */
export function contradictionDuPari({ issue, amount }: PariDemande, monde: Monde, t: TFunction): string | null {
  const { ouverts, issues, mesParis, solde, plancher } = monde;
  if (!ouverts) return t('refonte.pari.refus.parisFermesTexte');
  if (!issues.some(({ code }) => code === issue)) return t('refonte.pari.refus.issueInvalideTexte');
  const tenue = issues.find(({ code }) => code === mesParis?.bettedIssue);
  if (tenue && tenue.code !== issue) return t('refonteV2.parier.campBarre', { issue: tenue.libelle });
  if (solde !== null && amount > solde) return t('refonteV2.parier.soldeDepasse', { solde: formatZuv(solde) });
  return amount < plancher ? t('refonte.pari.miseMinimumErreur', { montant: formatZuv(plancher) }) : null;
}
