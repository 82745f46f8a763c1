/*
 * Puts the shop's French names and descriptions into English by looking up the whole text. A text
 * without an entry comes back as it is, so a forgotten one shows in French instead of failing.
 */
import type { ShopItem } from './catalogue.ts';

/** Names that are the same in both languages are left out. */
const ENGLISH: Record<string, string> = {
  Flamme: 'Flame',
  Couronne: 'Crown',
  Cible: 'Target',
  Éclair: 'Lightning',
  Crâne: 'Skull',
  Dé: 'Dice',
  Sceau: 'Seal',
  Poing: 'Fist',
  Points: 'Dots',
  Hachures: 'Hatching',
  Marbre: 'Marble',
  Fumée: 'Smoke',
  Lagon: 'Lagoon',
  Azur: 'Azure',
  Rubis: 'Ruby',
  Platine: 'Platinum',
  'Étoile montante': 'Rising star',
  'Fidèle au poste': 'Always there',
  Vétéran: 'Veteran',
  'Bon départ': 'Good start',
  Orage: 'Storm',
  'Pour les klashs qui chauffent.': 'For klashes that heat up.',
  'On sait tout de suite à qui est ce klash.': 'Everyone sees at once whose klash this is.',
  'Tu vises juste, et ça se voit.': 'You aim well, and it shows.',
  'Un klash qui ne reste pas longtemps au mur.': "A klash that won't hang on the wall for long.",
};

/**
 * The text must match exactly, accents and full stop included: 'Dé' gives 'Dice', while 'Champion'
 * has no entry and stays.
 */
export const inEnglish = (french: string) => ENGLISH[french] ?? french;

/**
 * Returns a copy, so the item on the shelf keeps its French name.
 */
export const itemInEnglish = (item: ShopItem): ShopItem => ({
  ...item,
  name: inEnglish(item.name),
  description: item.description && inEnglish(item.description),
});
