/*
 * Offers sample cards to share, plus a badge overlay and two direct shares. Pressing a card button
 * stores its data, and the share window exists only while a card is stored. The streak and
 * challenge buttons bypass that state and call their sharing functions straight away.
 */
import { useState } from 'react';
import { useSession } from '#/core/session/SessionContext';
import { Rang } from '#/features/devtools/galerie/Section';
import { BadgeOverlay } from '#/features/sharing/cards/BadgeOverlay';
import type { ShareCardData } from '#/features/sharing/shareCardData';
import { shareEventForChallenge } from '#/features/sharing/shareEvent';
import { shareWinStreak } from '#/features/sharing/shareWinStreak';
import { LazyShareModal } from '#/features/sharing/sheet/LazyShareModal';
import type { Equipment } from '#/features/shop/shopRecords';
import { BoutonV2 } from '#/ui/button/BoutonV2';

/**
 * The const assertion keeps 'weekly' a literal, so the object still fits the card type when
 * spread. Rank 2 agrees with the row marked isMe in the Tableau sample.
 */
const RANK = { rank: 2, period: 'weekly', totalPlayers: 1280, username: 'awa', totalWins: 37, winRate: 61.7 } as const;

const EVENT = { id: 'finale', title: 'Sarmance remporte la finale de la coupe ?', issueA: 'Oui', issueB: 'Non' };

/**
 * Each name is at once the button label, the React key and the end of the test id, so renaming
 * "Pari" also changes galerie-partage-Pari. Place and Tableau share the same rank; the second adds
 * rows, which covers the leaderboard card with and without a list.
 */
const CARDS: Record<string, ShareCardData> = {
  Pari: {
    type: 'bet',
    username: 'awa',
    data: {
      eventId: 'finale',
      eventTitle: 'Sarmance remporte la finale de la coupe ?',
      eventCategory: 'sport',
      issue: 'Oui',
      amount: 200_000,
      winnings: 390_000,
      isWin: true,
    },
  },
  Succès: {
    type: 'achievement',
    username: 'awa',
    data: { name: 'En feu', description: 'Gagner 5 paris de suite', icon: 'flame', unlockedAt: '2026-03-14T12:00:00Z' },
  },
  Place: { type: 'leaderboard', data: RANK },
  Tableau: {
    type: 'leaderboard',
    data: {
      ...RANK,
      rows: [
        { rank: 1, username: 'malo', score: 940 },
        { rank: 2, username: 'awa', score: 912, isMe: true },
        { rank: 3, username: 'rosalie', score: 877 },
      ],
    },
  },
};

/**
 * A badge and a title are worn, while the two klash items are null, as for a member who has
 * equipped only part of a set.
 */
const EQUIPPED: Equipment = {
  klashSticker: null,
  klashTexture: null,
  badge: { rarity: 'EPIC', icon: 'shield-checkmark', name: 'Vétéran' },
  title: { rarity: 'RARE', text: 'Œil de lynx' },
};

function Exemples() {
  // Without a session the card buttons are disabled, so card stays null and the share window is
  // never mounted.
  const { isAuthenticated } = useSession();
  // Closing resets this to null, which unmounts the window; the next card starts from a fresh one.
  // The stored object is spread as props, so its fields must match what LazyShareModal accepts.
  const [card, setCard] = useState<ShareCardData | null>(null);
  return (
    <>
      <BadgeOverlay equipped={EQUIPPED} size="large" />
      <Rang>
        {Object.entries(CARDS).map(([name, sample]) => (
          <BoutonV2
            desactive={!isAuthenticated}
            key={name}
            libelle={name}
            onPress={() => setCard(sample)}
            testID={`galerie-partage-${name}`}
          />
        ))}
        <BoutonV2 libelle="Série" onPress={() => void shareWinStreak(4)} />
        <BoutonV2 libelle="Défi" onPress={() => void shareEventForChallenge(EVENT)} />
      </Rang>
      {card ? <LazyShareModal {...card} onClose={() => setCard(null)} visible /> : null}
    </>
  );
}

export const partage = { titre: 'Cartes à partager', recette: 'ShareModal, BadgeOverlay', Exemples };
