import * as SecureStorage from 'expo-secure-store';
import type { SecureStore } from './types';

export type { SecureStore } from './types';

const options: SecureStorage.SecureStoreOptions = {
  keychainAccessible: SecureStorage.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  requireAuthentication: false,
};

export const secureStore: SecureStore = {
  getItem: (key) => SecureStorage.getItemAsync(key, options),
  setItem: (key, value) => SecureStorage.setItemAsync(key, value, options),
  removeItem: (key) => SecureStorage.deleteItemAsync(key, options),
  getItemSync: (key) => SecureStorage.getItem(key, options),
};
