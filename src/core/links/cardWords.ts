import { SITE_DE_LA_MARQUE } from '#/core/environment';
import { instantDe } from '#/core/format/dates';
import { formateurDate } from '#/core/format/localeFormatters';

/** An address as people read it. */
export const lienLisible = (link: string) => link.replace(/^[a-z]+:\/\//i, '').replace(/\/$/, '');

/** Whoever scans the code is offered the member's friendship. */
export const lienDuQr = (link: string) => `${link}${link.includes('?') ? '&' : '?'}ami=1`;

export const SITE_IMPRIME = lienLisible(SITE_DE_LA_MARQUE);

/** Month and year, such as "mars 2026". */
export function moisDArrivee(iso: string | null | undefined, language: string): string | null {
  const arrival = instantDe(iso);
  if (arrival === null) return null;
  return formateurDate(language === 'en' ? 'en-GB' : 'fr-FR', { month: 'long', year: 'numeric' }).format(arrival);
}

/** Keeps of the name only what any file system takes. */
export function nomDuFichierDeCarte(pseudo: string): string {
  const garde = pseudo.replace(/[^\w-]/g, '');
  return garde ? `zebrolan-carte-${garde}` : 'zebrolan-carte';
}
