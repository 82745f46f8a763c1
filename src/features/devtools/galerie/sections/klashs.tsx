/*
 * Shows klash cards with the pieces that surround them: the list of takes, a texture preview and a
 * chat bubble. The partly taken klash and the list read the same takes and the same remainder, so
 * the two views agree.
 */
import { BulleKlash } from '#/features/chat/cards/BulleKlash';
import { ApercuTexture } from '#/features/shop/art/ApercuTexture';
import { WallBetCard } from '#/features/wall/cards/glass/WallBetCard';
import { RelevesDuKlash } from '#/features/wall/detail/takes/RelevesDuKlash';
import { useAnnulationKlash } from '#/features/wall/owner/useAnnulationKlash';
import { unKlash } from '#/features/wall/sampleKlash';

/**
 * Takes of 120 000 and 100 000 make 220 000, and the 280 000 remaining on ENTAME brings the whole
 * to 500 000. The second take has a null user, which covers a taker with no profile to show.
 */
const PRISES = [
  { amount: 120_000, createdAt: '2026-09-12T18:04:00Z', user: { id: 'malo', username: 'malo', avatarUrl: null } },
  { amount: 100_000, createdAt: '2026-09-12T19:30:00Z', user: null },
];
const ENTAME = unKlash({ remaining: 280_000, acceptances: PRISES, taunt: 'Le perdant paie le café.' });
const RIEN = () => {};

function Exemples() {
  // Comes from the feature's own hook and not from RIEN, so cancelling the member's own klash runs
  // that hook's handler.
  const demander = useAnnulationKlash();
  return (
    <>
      <WallBetCard
        bet={ENTAME}
        canAccept
        habillage={{ autocollant: 'flamme', texture: 'points' }}
        onAccept={RIEN}
        onReport={RIEN}
      />
      <WallBetCard bet={unKlash({ isOwn: true })} hideEventContext onCancel={demander} />
      <RelevesDuKlash
        estPosteur={false}
        onOuvrirPari={RIEN}
        onOuvrirProfil={RIEN}
        releves={PRISES}
        remaining={ENTAME.remaining}
        statut="OPEN"
      />
      <ApercuTexture texture="marbre" />
      <BulleKlash isOwn={false} message={{ content: 'Regarde celui-là' }} />
    </>
  );
}

export const klashs = { titre: 'Klashs de verre', recette: 'WallBetCard, RelevesDuKlash, BulleKlash', Exemples };
