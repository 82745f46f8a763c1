import type { PredictorTier } from '#/features/predictions/records';
import { NOMBRE_DE_PALIERS, parNiveau } from '#/features/predictions/tierReading';

export const COURONNE = { cote: 132, rayon: 58, trait: 6, arc: 15.24, depart: 2.97 };
const PALIERS_DE_LA_FRISE = 5;

/** Degrees run clockwise from the top. */
function point(degres: number) {
  const { cote, rayon } = COURONNE;
  const angle = (degres * Math.PI) / 180;
  return [Math.sin(angle), -Math.cos(angle)].map((part) => Number((cote / 2 + rayon * part).toFixed(2))).join(' ');
}

export const ARCS_DE_LA_COURONNE = Array.from({ length: NOMBRE_DE_PALIERS }, (_, index) => {
  const { rayon, arc, depart } = COURONNE;
  const debut = (index * 360) / NOMBRE_DE_PALIERS + depart;
  return `M${point(debut)} A${rayon} ${rayon} 0 0 1 ${point(debut + arc)}`;
});

/** The member's tier and those above it; near the top, the last ones. */
export function paliersDeLaFrise(paliers: readonly PredictorTier[], niveau: number) {
  const tries = parNiveau(paliers);
  const place = tries.findIndex(({ level }) => level === niveau);
  const debut = Math.max(0, Math.min(place, tries.length - PALIERS_DE_LA_FRISE));
  return tries.slice(debut, debut + PALIERS_DE_LA_FRISE);
}
