/*
 * Shows the earlier look of the outcome components: the two-sided switch, the chosen outcome,
 * market rows in four states, and event cards in expanded and compact form. The first switch is
 * the only live one, holding its choice in state. The other handlers come from the shared rien, so
 * the samples keep their look when pressed.
 */
import { useState } from 'react';
import { rien } from '#/features/devtools/catalogue/exemples';
import { BasculeIssues } from '#/features/events/outcomes/BasculeIssues';
import { CarteEvenementCompacte } from '#/features/events/outcomes/CarteEvenementCompacte';
import { CarteEvenementDeveloppee } from '#/features/events/outcomes/CarteEvenementDeveloppee';
import { IssueChoisie } from '#/features/events/outcomes/IssueChoisie';
import { RangeeMarche } from '#/features/events/outcomes/RangeeMarche';

/**
 * Fills in a null iconUrl so that each sample has the same shape. part may be null by its type,
 * though the samples here all give a number.
 */
const issue = (code: string, libelle: string, part: number | null) => ({ code, libelle, part, iconUrl: null });
const CAMPS = [issue('A', 'Oui', 62), issue('B', 'Non', 38)];
/**
 * The first two market rows read entries 0 and 1 by position, so reordering this list changes
 * which town appears beside each amount. The shares add up to 100: 54 + 26 + 20.
 */
const VILLES = [issue('O1', 'Port-Azur', 54), issue('O2', 'Valbrume', 26), issue('O3', 'Match nul', 20)];

function Exemples() {
  // Holds a code, not a label: 'A' must exist in CAMPS, where it stands for "Oui".
  const [choisie, setChoisie] = useState('A');
  // Spread into all four cards, so two-sided, three-way, compact and closed cards can be compared
  // on the same title and details.
  const carte = { titre: 'La France gagne la finale dimanche ?', meta: 'Sport · 3 h 12 · 48 300 ZUV', onOuvrir: rien };
  return (
    <>
      <BasculeIssues choisie={choisie} issues={CAMPS} onChoisir={setChoisie} />
      <BasculeIssues choisie="A" issues={CAMPS} onChoisir={rien} verrouillee="A" />
      <IssueChoisie issue={{ libelle: 'Oui', part: 62 }} onChanger={rien} />
      <RangeeMarche
        detail="29 950 ZUV · 131 paris"
        etat={{ type: 'position' }}
        issue={VILLES[0] ?? { libelle: '' }}
        onPress={rien}
      />
      <RangeeMarche
        detail="18 350 ZUV · 85 paris"
        etat={{ type: 'ouverte' }}
        issue={VILLES[1] ?? { libelle: '' }}
        onPress={rien}
      />
      <RangeeMarche
        detail="Rien encore"
        etat={{ type: 'fermee', raison: 'Un seul camp' }}
        issue={{ libelle: 'Match nul' }}
      />
      <RangeeMarche detail="" estompee={false} etat={{ type: 'gagnante' }} issue={{ libelle: 'Valbrume', part: 26 }} />
      <CarteEvenementDeveloppee {...carte} issues={CAMPS} onParier={rien} />
      <CarteEvenementDeveloppee {...carte} issues={VILLES} onParier={rien} />
      <CarteEvenementCompacte {...carte} issues={CAMPS} />
      <CarteEvenementCompacte {...carte} fermee issues={CAMPS} />
    </>
  );
}

export const issuesClassiques = {
  titre: 'Issues, première allure',
  recette: 'Chaque état garde sa bordure : rien ne change de taille',
  Exemples,
};
