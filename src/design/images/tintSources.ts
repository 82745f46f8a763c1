import type { TintValue } from '#/design/color/outcomeInks';
import { teinteDeCouleur } from '#/design/tokens/hues';
import { issuesATeinter, premiereIssueMisee, type TintedEvent } from './tintedEvent';
import { adresseDeTeinte } from './tinyRendition';

/** Where the colour of one outcome comes from. */
export interface TintSource {
  code: string;
  /** The tiny picture to read, when the CDN can give one. */
  lecture: string | null;
  /** One reading serves all sources of the same key. */
  cle: string;
  /** For a picture without a colour of its own. */
  repli: TintValue | null;
  servie?: number;
  /** For a picture that can't be read. */
  secours?: number;
}

export const teinteServie = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

/** The outcomes' own icons; where no outcome has one, the event's picture for the outcome that was bet on first. */
export function sourcesDesTeintes(event: TintedEvent): TintSource[] {
  const icons = issuesATeinter(event).flatMap(({ code, icon, dominantHue }) =>
    icon
      ? {
          code,
          lecture: adresseDeTeinte(icon),
          cle: `icone:${icon}`,
          repli: null,
          servie: teinteServie(dominantHue),
        }
      : [],
  );
  const code = icons.length ? null : premiereIssueMisee(event);
  if (code === null) return icons;
  const image = event.imageUrl || event.image?.original || '';
  return [
    {
      code,
      lecture: adresseDeTeinte(image),
      cle: `${event.id}:${image}`,
      repli: 'maison',
      servie: teinteServie(event.dominantHue),
      secours: teinteDeCouleur(event.image?.dominantColor) ?? undefined,
    },
  ];
}
