import type { AddressBook, AddressBookEntry, AddressBookPermission } from './types';

export type { AddressBookEntry, AddressBookPermission } from './types';

export const phoneBook = {
  permission: { status: 'undetermined', canAskAgain: true, isLimited: false } as AddressBookPermission,
  /** What the member answers when asked. */
  answer: { status: 'granted', canAskAgain: true, isLimited: false } as AddressBookPermission,
  entries: [] as AddressBookEntry[] | Error,
};

export const addressBook: AddressBook = {
  isAvailable: true,
  system: 'android',
  permission: async () => phoneBook.permission,
  requestPermission: async () => {
    phoneBook.permission = phoneBook.answer;
    return phoneBook.answer;
  },
  entries: async () => {
    if (phoneBook.entries instanceof Error) throw phoneBook.entries;
    return phoneBook.entries;
  },
};
