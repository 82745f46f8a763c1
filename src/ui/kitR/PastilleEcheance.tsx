/*
 * Shows a deadline as a Pastille. The current time comes from useMaintenantEcheance, and
 * formatEcheance turns it and the deadline into a short text, a spoken text and an urgency flag.
 */
import { formatEcheance, type GenreEcheance } from '#/core/format/deadlines';
import { useRefonte } from '#/design/theme/ModeRefonte';
import type { RefonteColors } from '#/design/tokens/colorSets';
import { Pastille, type VarianteDePastilleR } from './Pastille';
import { useMaintenantEcheance } from './useMaintenantEcheance';

/** The looks that show that time is short. The others keep their ink. */
const ENCRES_URGENTES: Partial<Record<VarianteDePastilleR, keyof Omit<RefonteColors, 'sombre'>>> = {
  image: 'urgenceSurImage',
  photo: 'urgenceSurImage',
  une: 'urgence',
  tuile: 'urgence',
  photoClaire: 'urgence',
};

interface PastilleEcheanceProps {
  finIso: string | null | undefined;
  variante?: VarianteDePastilleR | undefined;
  prefixe?: GenreEcheance | undefined;
}

/** How long bets stay open, or an offer stands. */
export function PastilleEcheance({ finIso, variante = 'neutre', prefixe = 'ferme' }: PastilleEcheanceProps) {
  const set = useRefonte();
  const echeance = formatEcheance(finIso, useMaintenantEcheance(finIso), prefixe);
  // Without a usable time there is no pill. The hooks have all run by now, so their order stays
  // the same.
  if (!echeance) return null;
  // Needs both an urgent deadline and a look listed above. For neutre the lookup gives undefined,
  // and Pastille then uses its own ink.
  const urgente = echeance.urgente && ENCRES_URGENTES[variante];
  return (
    <Pastille
      accessibilityLabel={echeance.lecteur}
      encre={urgente ? set[urgente] : undefined}
      icone="time-outline"
      libelle={echeance.court}
      variante={variante}
    />
  );
}
