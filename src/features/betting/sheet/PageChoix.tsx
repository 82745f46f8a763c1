import { useTranslation } from 'react-i18next';
import { formatZuv } from '#/core/format/amounts';
import { formatTaux } from '#/features/betting/placement/betFigures';
import { DEFAULT_COMMISSION_RATE } from '#/features/betting/rules/stakes';
import { EtapeChoix } from '#/features/betting/steps/EtapeChoix';
import { commissionRetenue } from '#/features/betting/steps/gainEstime';
import { useFenetreCourte } from '#/features/betting/steps/useFenetreCourte';
import type { JoueurPerche } from '#/ui/outcomes/PercheAvatars';
import { Alertes } from './Alertes';
import { rappelDe } from './rappelDe';
import { LIBELLE_DU_POT, siPersonne } from './textesDuPot';
import type { Preparation } from './usePreparation';

interface PageChoixProps {
  pari: Preparation;
  /** The server has just turned down this very stake. */
  miseRefusee: boolean;
  moi: JoueurPerche;
  /** A challenge knows neither pot nor league. */
  estDefi: boolean;
  ligues: readonly { id: string; name: string }[];
  onOuvrir: (page: 'pool' | 'ligue' | 'pot') => void;
}

export function PageChoix({ pari, miseRefusee, moi, estDefi, ligues, onOuvrir }: PageChoixProps) {
  const { t, i18n } = useTranslation();
  const { event, issues, estMulti, mise, estimation, mesParis, solde, ouverts, plancher } = pari;
  const courte = useFenetreCourte();
  const taux = formatTaux((estimation.tauxBp ?? DEFAULT_COMMISSION_RATE * 10_000) / 100, i18n.language);
  const libelleCommission = t('refonte.pari.commissionCourte', { taux });
  const tenue = issues.find(({ code }) => code === mesParis?.bettedIssue);

  const erreur = () => {
    if (!ouverts || solde === null) return null;
    if (!mise.suffisant) return t('refonteV2.parier.soldeVide', { minimum: formatZuv(plancher) });
    if (pari.depasseLeSolde) return t('refonteV2.parier.soldeDepasse', { solde: formatZuv(solde) });
    if (pari.etatMise === 'sousMinimum') {
      return t('refonte.pari.miseMinimumErreur', { montant: formatZuv(plancher) });
    }
    return miseRefusee ? t('refonte.pari.refus.autreTexte') : null;
  };
  const commission = { libelle: libelleCommission, valeur: commissionRetenue(estimation.commission) };
  const pot = {
    libelle: t(siPersonne(estMulti)),
    valeur: t(LIBELLE_DU_POT[pari.pool]),
    onPress: pari.ligue ? undefined : () => onOuvrir('pool'),
  };
  const options = [
    ...(courte ? [] : [pot]),
    ...(ligues.length > 0 && !estMulti
      ? [
          {
            libelle: t('refonte.pari.ligue'),
            valeur: ligues.find(({ id }) => id === pari.ligue)?.name ?? t('refonte.pari.aucune'),
            onPress: () => onOuvrir('ligue'),
          },
        ]
      : []),
  ];

  return (
    <EtapeChoix
      alertes={<Alertes onComprendre={() => onOuvrir('pot')} pari={pari} />}
      encart={
        estMulti
          ? { type: 'multi' }
          : courte
            ? null
            : { type: 'binaire', gainNet: estimation.net, commission: estimation.commission, libelleCommission }
      }
      estMulti={estMulti}
      issue={pari.issue}
      issues={issues}
      mise={{
        ...mise,
        inerte: !ouverts || solde === null,
        erreur: erreur(),
        // On a short window each line counts.
        indication: courte ? null : t('refonteV2.parier.indicationReglette', { minimum: formatZuv(plancher) }),
        onChange: pari.reglerMise,
      }}
      moi={moi}
      noteDejaMise={
        ouverts && tenue && mesParis && !pari.campBarre
          ? t('refonteV2.parier.dejaMise', { montant: formatZuv(mesParis.totalAmount), issue: tenue.libelle })
          : null
      }
      onChoisirIssue={pari.choisirIssue}
      options={[...(courte && !estMulti ? [commission] : []), ...(estDefi ? [] : options)]}
      rappel={rappelDe(event, t)}
      rappelCamp={tenue && pari.campBarre ? t('refonteV2.parier.campBarre', { issue: tenue.libelle }) : null}
      soldeCentimes={solde}
    />
  );
}
