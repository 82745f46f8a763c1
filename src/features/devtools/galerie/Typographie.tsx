/*
 * Prints the name, size and weight of each text role in that role's own style, with the figures
 * read from TYPO_V2 so they follow the tokens.
 */
import { TYPO_V2 } from '#/design/tokens/typography';
import { TexteV2 } from '#/ui/text/TexteV2';

const ROLES = [
  'titreEcran',
  'titreFeuille',
  'titreSection',
  'titreCarte',
  'corps',
  'corpsSerre',
  'meta',
  'libelle',
  'petit',
  'montant',
  'montantHeros',
] as const;

/** One line for each text role, drawn in itself. */
export const Typographie = () =>
  ROLES.map((role) => (
    <TexteV2 key={role} typo={role} numberOfLines={1}>
      {`${role} · ${TYPO_V2[role].fontSize} / ${TYPO_V2[role].graisse}`}
    </TexteV2>
  ));
