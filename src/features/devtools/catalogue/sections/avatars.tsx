/*
 * Shows single avatars in a first row and stacked ones in a second, using the shared sample ids
 * and members.
 */
import { useRefonte } from '#/design/theme/ModeRefonte';
import { AVATARS, MEMBRES } from '#/features/devtools/catalogue/exemples';
import { Rangee } from '#/features/devtools/catalogue/Section';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { PileAvatars } from '#/ui/avatars/PileAvatars';

function Exemples() {
  const { page, vert } = useRefonte();
  // The modulo reuses members when there are more ids than members: with 3 members, place 4 takes
  // member 1. An empty list gives no member, and the pseudo falls back to ''.
  return (
    <>
      <Rangee>
        {AVATARS.map((id, place) => (
          <AvatarR
            anneau={place === 0 ? vert : undefined}
            identifiant={id}
            key={id}
            pseudo={MEMBRES[place % MEMBRES.length]?.pseudo ?? ''}
            taille={44}
          />
        ))}
      </Rangee>
      <Rangee>
        <PileAvatars anneau={page} joueurs={MEMBRES} taille={32} />
        <PileAvatars anneau={page} joueurs={MEMBRES} />
      </Rangee>
    </>
  );
}

export const avatars = { titre: 'Avatars', planche: 'Sans photo, un dessin à chacun', Exemples };
