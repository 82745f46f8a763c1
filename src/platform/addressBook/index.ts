import * as Device from 'expo-contacts';
import { Platform } from 'react-native';
import type { AddressBook, AddressBookPermission } from './types';

export type { AddressBookEntry, AddressBookPermission } from './types';

const told = ({ status, canAskAgain, accessPrivileges }: Device.ContactsPermissionResponse): AddressBookPermission => ({
  status,
  canAskAgain,
  isLimited: accessPrivileges === 'limited',
});

export const addressBook: AddressBook = {
  isAvailable: true,
  system: Platform.OS,
  permission: async () => told(await Device.getPermissionsAsync()),
  requestPermission: async () => told(await Device.requestPermissionsAsync()),
  entries: async () => {
    const { FULL_NAME, GIVEN_NAME, FAMILY_NAME, COMPANY, PHONES, EMAILS } = Device.ContactField;
    const found = await Device.Contact.getAllDetails([FULL_NAME, GIVEN_NAME, FAMILY_NAME, COMPANY, PHONES, EMAILS], {
      sortOrder: Device.ContactsSortOrder.GivenName,
    });
    return found.map(({ id, fullName, givenName, familyName, company, phones, emails }) => ({
      id,
      // The phone doesn't mark a company's card: it is one that names a company and no person.
      contactType: company && !givenName && !familyName ? 'company' : 'person',
      name: fullName,
      firstName: givenName,
      lastName: familyName,
      phoneNumbers: phones?.map(({ number, label }) => ({ number, label })),
      emails: emails?.map(({ address }) => ({ email: address })),
    }));
  },
};
