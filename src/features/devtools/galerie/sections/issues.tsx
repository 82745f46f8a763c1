/*
 * Lays out outcome bubbles in three settings, then two share bars. Only the first group of bubbles
 * responds to a press; its choice lives in one state value that feeds both the selected and the
 * emphasised outcome.
 */
import { useState } from 'react';
import { BarreRepartition } from '#/ui/bars/BarreRepartition';
import { BullesIssue } from '#/ui/outcomes/BullesIssue';

/**
 * The name serves as the id too, so the names must stay distinct. Only the "Oui" side receives
 * these players.
 */
const joueurs = ['awa', 'karim_b', 'lea', 'marc', 'nora'].map((pseudo) => ({ id: pseudo, pseudo }));
const CAMPS = [
  { code: 'OUI', libelle: 'Oui', part: 62, joueurs },
  { code: 'NON', libelle: 'Non', part: 38 },
];
const VILLES = [
  { code: 'PARIS', libelle: 'Paris', part: 54 },
  { code: 'LYON', libelle: 'Lyon', part: 26 },
  { code: 'NUL', libelle: 'Match nul', part: 20 },
];

/**
 * The second group drops joueurs from each side to show the bubbles without players. Bar parts
 * need not be percentages: 5000 and 2000 make the 7 000 announced in the label.
 */
function Exemples() {
  const [choisie, setChoisie] = useState('OUI');
  return (
    <>
      <BullesIssue choisie={choisie} forte={choisie} issues={CAMPS} onChoisir={setChoisie} toi="NON" />
      <BullesIssue issues={CAMPS.map(({ joueurs: _, ...issue }) => issue)} taille="grande" />
      <BullesIssue issues={VILLES} taille="compacte" />
      <BarreRepartition
        accessibilityLabel="5 000 ZUV appariés sur 7 000"
        segments={[
          { part: 5000, etat: 'pris' },
          { part: 2000, etat: 'attente' },
        ]}
      />
      <BarreRepartition
        fine
        immobile
        segments={[
          { part: 1, etat: 'pris' },
          { part: 1, etat: 'attente' },
        ]}
      />
    </>
  );
}

export const issues = {
  titre: 'Issues et parts',
  recette: 'Les hachures attendent quelqu’un',
  Exemples,
};
