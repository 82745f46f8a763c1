import { useTranslation } from 'react-i18next';
import type { TintValue } from '#/design/color/outcomeInks';
import { ColonnePart } from '#/features/events/cards/ColonnePart';
import type { Event } from '#/features/events/event';
import { tientEnColonne } from '#/features/events/model/outcomesShown';
import { enTete } from './leadingOutcome';

interface PartEnTeteProps {
  event: Event;
  /** By outcome code. */
  couleurs?: ReadonlyMap<string, TintValue> | null;
  trait?: boolean;
}

/** How the crowd stands, at the end of an event's row. */
export function PartEnTete({ event, couleurs, trait = true }: PartEnTeteProps) {
  const { t } = useTranslation();
  const leader = enTete(event);
  if (!leader) return <ColonnePart libelle={t('refonte.issue.aucunPari')} trait={trait} />;
  const { issue, part, egalite } = leader;
  if (egalite) return <ColonnePart libelle={t('refonte.issue.egalite')} part={part} trait={trait} />;
  return (
    <ColonnePart
      couleur={couleurs?.get(issue.code)}
      libelle={tientEnColonne(issue.libelle) ? issue.libelle : null}
      part={part}
      trait={trait}
    />
  );
}
