import type { ViewStyle } from 'react-native';

/** What the system's own transition doesn't do already: on a phone, nothing. */
export const arrival: ViewStyle | undefined = undefined;
