import { Alert } from 'react-native';
import type { showAlert } from './showAlert';

export const alerteDuSysteme: typeof showAlert = (title, message, buttons, options) =>
  Alert.alert(title, message, buttons && [...buttons], options);
