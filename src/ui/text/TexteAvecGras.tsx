import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RoleV2 } from '#/design/tokens/textRoles';
import { avecSonUnite } from './avecSonUnite';
import { TexteV2, type TexteV2Props } from './TexteV2';

/** Give it to a translation in place of the value to stress. Nobody types it, and it takes no room. */
export const MARQUE_GRAS = '\u2063';

interface TexteAvecGrasProps extends Omit<TexteV2Props, 'children'> {
  texte: string;
  gras: string;
  typoGras?: RoleV2;
  couleurGras?: string;
}

/** A sentence with one value in bold, wherever the language puts it. */
export function TexteAvecGras({
  texte,
  gras,
  typo = 'meta',
  typoGras = 'metaGras',
  couleur,
  couleurGras,
  ...rest
}: TexteAvecGrasProps) {
  const p = useRefonteV2();
  const [before, ...after] = avecSonUnite(texte).split(MARQUE_GRAS);
  return (
    <TexteV2 {...rest} couleur={couleur ?? p.texteTertiaire} typo={typo}>
      {before}
      {after.length > 0 ? (
        <TexteV2 couleur={couleurGras ?? p.texte} typo={typoGras}>
          {gras}
        </TexteV2>
      ) : null}
      {after.join('')}
    </TexteV2>
  );
}
