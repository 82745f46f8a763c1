/** The platform's own modal window. */
export { Modal as FenetreModale } from 'react-native';
