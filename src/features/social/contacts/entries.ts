import { plier } from '#/core/format/plier';
import type { AddressBookEntry } from '#/platform/addressBook';

const cleDeFiche = ({ id }: AddressBookEntry, place: number) => id ?? String(place);

const nomDeLaFiche = ({ name, firstName, lastName }: AddressBookEntry) =>
  name?.trim() || [firstName?.trim(), lastName?.trim()].filter(Boolean).join(' ');

/** The entries that are people, each with its key and its name, which may be empty. */
export const peopleOf = (entries: readonly AddressBookEntry[]) =>
  entries.flatMap((entry, place) =>
    entry.contactType === 'company' ? [] : { ...entry, fiche: cleDeFiche(entry, place), nom: nomDeLaFiche(entry) },
  );

/** Whatever the case and the accents; equal names keep their order. */
export const sortedByName = <Item>(items: readonly Item[], nameOf: (item: Item) => string) =>
  items
    .map((item) => ({ item, name: plier(nameOf(item)) }))
    .sort((one, other) => Number(one.name > other.name) - Number(one.name < other.name))
    .map(({ item }) => item);
