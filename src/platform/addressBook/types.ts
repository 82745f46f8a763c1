import type { DevicePermission } from '#/platform/permission/types';

export interface AddressBookEntry {
  id?: string;
  contactType?: 'person' | 'company';
  name?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  phoneNumbers?: { number?: string; digits?: string; label?: string }[];
  emails?: { email?: string }[];
}

export interface AddressBookPermission extends DevicePermission {
  /** The member shares only the entries that they chose. */
  isLimited: boolean;
}

export interface AddressBook {
  isAvailable: boolean;
  /** The system whose messaging app takes the invitations: they differ on how a link to it is written. */
  system: string;
  permission(): Promise<AddressBookPermission>;
  requestPermission(): Promise<AddressBookPermission>;
  /** Needs the permission. */
  entries(): Promise<AddressBookEntry[]>;
}
