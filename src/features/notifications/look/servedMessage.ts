import { INSECABLE } from '#/core/format/dates';
import { formateurNombre } from '#/core/format/localeFormatters';

function groupedAmount(_all: string, digits: string) {
  const amount = Number(digits);
  return Number.isFinite(amount) ? `${formateurNombre('fr-FR').format(amount)}${INSECABLE}ZUV` : `${digits} ZUV`;
}

/** The server writes amounts without spaces and with straight quotes. */
export const embellirMessageNotification = (message: string, language: string) =>
  message
    .replace(/\b(\d{4,})\s?ZUV\b/g, groupedAmount)
    .replace(/"([^"\r\n]+)"/g, language.toLowerCase().startsWith('fr') ? `«${INSECABLE}$1${INSECABLE}»` : '“$1”');
