import { ADRESSE_SUPPORT } from '#/core/environment';
import { formatNombre } from '#/core/format/amounts';

export { ADRESSE_SUPPORT };

export const SUJETS_SUPPORT = ['compte', 'paiement', 'pari', 'bug', 'suggestion', 'autre'] as const;
export const LONGUEUR_MESSAGE_MAX = 1000;

/** None yet. */
export const NUMERO_WHATSAPP_SUPPORT: string | undefined = undefined;
const BASE_WHATSAPP = process.env.EXPO_PUBLIC_WHATSAPP_LINK || 'https://wa.me';

export const compteurMessage = (compte: number, max = LONGUEUR_MESSAGE_MAX) => ({
  compte: formatNombre(compte),
  max: formatNombre(max),
});

export const lienMailto = (sujet: string, corps: string, adresse = ADRESSE_SUPPORT) =>
  `mailto:${adresse}?subject=${encodeURIComponent(sujet)}&body=${encodeURIComponent(corps)}`;

export const lienWhatsApp = (texte: string, numero = '') =>
  `${BASE_WHATSAPP}/${numero}?text=${encodeURIComponent(texte)}`;
