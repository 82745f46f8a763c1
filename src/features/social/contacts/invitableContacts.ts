import { plier } from '#/core/format/plier';
import type { AddressBookEntry } from '#/platform/addressBook';
import { peopleOf, sortedByName } from './entries';

type Genre = 'mobile' | 'domicile' | 'travail' | 'principal';

/** One number that can be sent an invitation. It never leaves the phone. */
export interface ContactInvitable {
  cle: string;
  /** The key of its entry. */
  fiche: string;
  nom: string;
  /** As it is written in the address book. */
  numero: string;
  genre?: Genre;
}

const FEWEST_DIGITS = 6;
const FEWEST_DIGITS_SOUGHT = 3;

const GENRES = new Map<string, Genre>([
  ['mobile', 'mobile'],
  ['iphone', 'mobile'],
  ['cell', 'mobile'],
  ['home', 'domicile'],
  ['work', 'travail'],
  ['main', 'principal'],
]);

const digitsOf = (text: string) => text.replace(/\D/g, '');

export const chiffresDuNumero = (text: string) => `${/^[^\d+]*\+/.test(text) ? '+' : ''}${digitsOf(text)}`;

export const genreDuNumero = (label?: string) => GENRES.get(label?.trim().toLowerCase() ?? '');

export function contactsInvitables(entries: readonly AddressBookEntry[]): ContactInvitable[] {
  const byDigits = new Map<string, ContactInvitable>();
  for (const { fiche, nom, phoneNumbers = [] } of peopleOf(entries)) {
    for (const [place, { number, digits, label }] of phoneNumbers.entries()) {
      const numero = (number ?? digits ?? '').trim();
      const chiffres = chiffresDuNumero(numero);
      if (digitsOf(numero).length < FEWEST_DIGITS || byDigits.has(chiffres)) continue;
      byDigits.set(chiffres, {
        cle: `${fiche}:${place}`,
        fiche,
        nom: nom || numero,
        numero,
        genre: genreDuNumero(label),
      });
    }
  }
  return sortedByName([...byDigits.values()], ({ nom }) => nom);
}

export function filtrerContacts(contacts: readonly ContactInvitable[], query: string): ContactInvitable[] {
  const [words, digits] = [plier(query.trim()), digitsOf(query)];
  return contacts.filter(
    ({ nom, numero }) =>
      plier(nom).includes(words) || (digits.length >= FEWEST_DIGITS_SOUGHT && digitsOf(numero).includes(digits)),
  );
}

export const lienSms = (numero: string, body: string, system: string) =>
  `sms:${chiffresDuNumero(numero)}${system === 'ios' ? '&' : '?'}body=${encodeURIComponent(body)}`;
