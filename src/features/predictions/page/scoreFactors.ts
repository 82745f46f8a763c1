import type { TFunction } from 'i18next';
import { formatNombre, formatPct } from '#/core/format/amounts';
import { entierOuNull } from '#/features/predictions/readAnswers';
import type { PredictionStats, PredictorProgress } from '#/features/predictions/records';
import { POIDS_DES_FACTEURS } from '#/features/predictions/tierReading';
import { FENETRE_REGULARITE_JOURS } from './historyRules';

export interface Facteur {
  cle: keyof typeof POIDS_DES_FACTEURS;
  detail: string | null;
  /** How much of it is earned, 0 to 1. */
  part: number | null;
  poids: number;
}

interface Sources {
  progres: PredictorProgress | null | undefined;
  stats: PredictionStats | null | undefined;
  /** Right and wrong ones together; null while one of the counts is unknown. */
  resolus: number | null;
  /** Counted over the loaded history, for a server that doesn't say. */
  activite: { jours: number; auMoins: boolean } | null;
}

function detailDeRegularite({ progres, activite }: Sources, t: TFunction) {
  const jours = entierOuNull(progres?.regularity?.activeDays);
  const sur = entierOuNull(progres?.regularity?.windowDays);
  const chiffres =
    jours !== null && sur !== null
      ? { jours, sur, auMoins: false }
      : activite && { ...activite, sur: FENETRE_REGULARITE_JOURS };
  if (!chiffres) return null;
  const cle = chiffres.auMoins
    ? 'refonteV2.classement.facteurRegulariteAuMoins'
    : 'refonteV2.classement.facteurRegularite';
  return t(cle, { count: chiffres.jours, n: chiffres.jours, sur: chiffres.sur });
}

export function facteursDuScore(sources: Sources, t: TFunction): Facteur[] {
  const { progres, stats, resolus } = sources;
  const servi = resolus ? entierOuNull(stats?.predictionRate) : null;
  const taux = servi === null ? null : Math.min(100, Math.max(0, servi));
  const acquis = (nom: 'accuracy' | 'volume' | 'regularity') => entierOuNull(progres?.breakdown?.[nom]?.value);
  const facteur = (cle: Facteur['cle'], detail: string | null, part: number | null) => ({
    cle,
    detail,
    part,
    poids: POIDS_DES_FACTEURS[cle],
  });
  return [
    taux === null
      ? facteur('precision', null, acquis('accuracy'))
      : facteur(
          'precision',
          t('refonteV2.classement.facteurPrecision', { pct: formatPct(taux) }),
          acquis('accuracy') ?? taux / 100,
        ),
    facteur(
      'volume',
      resolus === null ? null : t('refonte.classement.nPronostics', { count: resolus, n: formatNombre(resolus) }),
      acquis('volume'),
    ),
    facteur(
      'regularite',
      detailDeRegularite(sources, t),
      acquis('regularity') ?? entierOuNull(progres?.regularity?.value),
    ),
  ];
}
