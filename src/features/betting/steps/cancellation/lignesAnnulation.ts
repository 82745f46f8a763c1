import type { TFunction } from 'i18next';
import { formatZuv } from '#/core/format/amounts';
import type { Ventilation } from '#/features/betting/cancellation/cancelBreakdown';
import type { LigneDeRegistre } from '#/ui/controls/Registre';
import { marque } from '#/ui/text/markedSentence';

/** Who has the stake, and so what it costs to take it back. */
export function phraseAnnulation(
  { assiette, nature }: Ventilation,
  adversaire: string | null | undefined,
  t: TFunction,
) {
  if (assiette === 0) return t('refonteV2.parier.annulation.gratuit');
  if (nature === 'pool') return t('refonteV2.parier.annulation.pot');
  return adversaire
    ? t('refonteV2.parier.annulation.apparie', { nom: marque(adversaire) })
    : t('refonteV2.parier.annulation.apparieSansNom');
}

/** How the sum that comes back is made up. */
export function lignesAnnulation(ventilation: Ventilation, t: TFunction): LigneDeRegistre[] {
  const { nature, assiette, penalite, nonApparie, remboursement } = ventilation;
  const ligne = (libelle: string, centimes: number) => ({ libelle, valeur: formatZuv(centimes) });
  const prise = t(
    nature === 'apparie' ? 'refonteV2.parier.annulation.partPrise' : 'refonteV2.parier.annulation.potCommun',
  );
  return [
    ...(assiette > 0 ? [ligne(prise, assiette), ligne(t('refonteV2.parier.annulation.penalite'), -penalite)] : []),
    ...(assiette > 0 && nonApparie > 0 ? [ligne(t('refonteV2.parier.annulation.nonApparie'), nonApparie)] : []),
    { ...ligne(t('refonteV2.parier.annulation.rendu'), remboursement), total: true, fort: true },
  ];
}
