import type { AddressBook, AddressBookEntry, AddressBookPermission } from './types';

export type { AddressBookEntry, AddressBookPermission } from './types';

type Field = 'name' | 'tel' | 'email';

interface ContactPicker {
  select(fields: Field[], options: { multiple: boolean }): Promise<Partial<Record<Field, string[]>>[]>;
}

/** Some browsers of phones let the member hand entries over. None lets a page read the whole book. */
const picker = (navigator as { contacts?: ContactPicker }).contacts;

const permission = (status: AddressBookPermission['status']) => ({ status, canAskAgain: true, isLimited: true });

let handedOver: AddressBookEntry[] = [];

export const addressBook: AddressBook = {
  isAvailable: picker !== undefined,
  system: 'web',
  // Each visit starts afresh: what one member handed over isn't there for the next.
  permission: async () => permission('undetermined'),
  requestPermission: async () => {
    const chosen = (await picker?.select(['name', 'tel', 'email'], { multiple: true })) ?? [];
    handedOver = chosen.map(({ name, tel, email }) => ({
      name: name?.[0],
      phoneNumbers: tel?.map((number) => ({ number })),
      emails: email?.map((address) => ({ email: address })),
    }));
    return permission(chosen.length > 0 ? 'granted' : 'undetermined');
  },
  entries: async () => handedOver,
};
